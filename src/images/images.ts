/** The built-in pictures by name. `npm run pictures` draws them. */
export const images = {
  doge: require('./doge.png') as number,
  Splash: require('./splash.png') as number,
  qvEmblem: require('./qvEmblem.png') as number,
};
