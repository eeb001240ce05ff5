// Pure functions of the state. Each gives the same value while what it is made of stays the same; the few that make a
// new list say so.

export * from './account';
export * from './coins';
export * from './device';
export * from './features';
export * from './folios';
export * from './languages';
export * from './money';
export * from './news';
export * from './tooltips';
