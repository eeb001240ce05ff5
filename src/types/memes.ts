export type MemeItem = {
  id: number;
  /** That of an advertisement is "advertising". */
  type?: string;
  title: string;
  image: string;
  /** The counts when the page was sent. */
  numLikes: number;
  numDislikes: number;
};

export type MemeReaction = 'like' | 'dislike';

export type MemeCounts = Record<MemeReaction, number>;

export type MemePage = {
  memes: MemeItem[];
  page: number;
  more: boolean;
  /** This device's own reactions by meme id. */
  reactions?: Record<number, MemeReaction>;
};
