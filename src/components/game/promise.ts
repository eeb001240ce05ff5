const TOKEN = /(\[points\])/i;

/** The lines of a promise. Its reward stands on lines of its own. */
export const promiseLines = (promise: string, reward: string) =>
  promise
    .split(TOKEN)
    .map(piece => ({isReward: TOKEN.test(piece), text: piece.replace('[points]', () => reward).trim()}))
    .filter(({text}) => text);
