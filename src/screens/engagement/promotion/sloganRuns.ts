export type Run = {text: string; isMarked: boolean};

/** Cuts a slogan into its runs, of which those between <g> and </g> are marked. */
export const sloganRuns = (slogan: string): Run[] =>
  slogan
    // Every second part is what the group has caught.
    .split(/<g>([^]*?)<\/g>/)
    .map((text, index) => ({text: text.trim(), isMarked: index % 2 === 1}))
    .filter(({text}) => text);
