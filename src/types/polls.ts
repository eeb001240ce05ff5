/** One entry of the list of current polls. */
export type PollItem = {
  id: number;
  title: string;
  image: string;
  description: string;
  /** Where the poll's card goes in a news list, counted from 1. */
  positions: number[];
};

export type PollAnswer = {
  id: number;
  title: string;
  /** What is asked next when this answer is picked. */
  subQuestions?: PollQuestion[];
  /** In results: the user's own pick. */
  checked?: boolean;
  /** In results: the share of the votes. */
  percent?: number;
};

export type PollQuestion = {
  id: number;
  title: string;
  /** One pick, several, or free text. */
  answerType: 'radio' | 'checkbox' | 'text';
  /** With "text", like with `selfAnswer`, the user may write an answer of their own. */
  type?: string;
  selfAnswer?: boolean;
  answers: PollAnswer[];
};

/** One poll: its questions until the user has answered, then its results. */
export type PollDetail =
  | {survey: {description: string; questions: PollQuestion[]}; results?: undefined}
  | {
      /** `hiddenResults`: only a note that the user took part is shown. */
      results: {description: string; questions: PollQuestion[]; hiddenResults?: boolean};
      survey?: undefined;
    };

/** By question id: the ids of the picked answers, then the user's own text if there is one. */
export type PollAnswers = Record<number, (number | string)[]>;

/** What was picked and written in a poll that was left before voting, by question id. */
export type UnfinishedPoll = {
  valuesById: Record<number, number[]>;
  customValuesById: Record<number, string | null>;
};
