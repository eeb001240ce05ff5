export type WorldOptions = {
  /** The same seed makes the same data. */
  seed?: number;
  /** Milliseconds since the epoch; a constant function stops the time. */
  clock?: () => number;
  /** The time of the devices that call, where it isn't the server's: their tokens end by it. */
  deviceClock?: () => number;
  /** Seconds that an access token lives. */
  tokenLife?: number;
  /** Seconds from one claim of the points game to the next. */
  gameCycle?: number;
  /** Everybody has answered the poll that the app invites to soon after its start. */
  isBannerPollAnswered?: boolean;
};

/** What both servers share: the time, and sample data that lives until the next reset. */
export type World = {
  seed: number;
  tokenLife: number;
  gameCycle: number;
  isBannerPollAnswered: boolean;
  /** Milliseconds since the epoch. */
  now: () => number;
  /** Unix time. */
  seconds: () => number;
  deviceNow: () => number;
  /** Random numbers of their own for each purpose, so that new data never shifts what other data looks like. */
  random: (purpose: string) => () => number;
  /** What a function of `server/data` makes: made when first asked for, then held, and changed by the calls. */
  data: <T>(make: (world: World) => T) => T;
  reset: () => void;
};

/** mulberry32: numbers from 0 to below 1, the same for the same start. */
function randomNumbers(start: number) {
  let state = start;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export function createWorld({
  seed = 1,
  clock = Date.now,
  deviceClock = clock,
  tokenLife = 3600,
  gameCycle = 4 * 3600,
  isBannerPollAnswered = false,
}: WorldOptions = {}): World {
  const held = new Map<unknown, unknown>();
  const world: World = {
    seed,
    tokenLife,
    gameCycle,
    isBannerPollAnswered,
    now: clock,
    seconds: () => Math.floor(clock() / 1000),
    deviceNow: deviceClock,
    random: purpose =>
      randomNumbers([...purpose].reduce((sum, char) => Math.imul(sum, 31) + char.charCodeAt(0), seed)),
    data<T>(make: (from: World) => T) {
      if (!held.has(make)) held.set(make, make(world));
      return held.get(make) as T;
    },
    reset: () => held.clear(),
  };
  return world;
}
