/**
 * Starts the development server: `npx tsx server/index.ts`. Settings: SERVER_PORT, SERVER_SELVAR_PORT, SERVER_HOST
 * ("0.0.0.0" lets phones in), SERVER_SEED, SERVER_TIME (an ISO date stops the clock), SERVER_TOKEN_LIFE (seconds),
 * SERVER_GAME_CYCLE (seconds from one claim of the points game to the next; 60 shows a round), SERVER_QUIET (no request
 * log).
 */
import {createServers} from './createServers';

const {env} = process;
const stoppedAt = env.SERVER_TIME && Date.parse(env.SERVER_TIME);

createServers({
  port: Number(env.SERVER_PORT ?? 4100),
  selvarPort: Number(env.SERVER_SELVAR_PORT ?? 4101),
  host: env.SERVER_HOST,
  seed: Number(env.SERVER_SEED ?? 1),
  clock: stoppedAt ? () => stoppedAt : undefined,
  deviceClock: Date.now,
  tokenLife: Number(env.SERVER_TOKEN_LIFE ?? 3600),
  gameCycle: Number(env.SERVER_GAME_CYCLE ?? 4 * 3600),
  onCall: env.SERVER_QUIET
    ? undefined
    : ({method, originalUrl}, {statusCode, elapsedTime}) =>
        console.log(`${statusCode} ${method} ${originalUrl} ${elapsedTime.toFixed(0)} ms`),
})
  .start()
  .then(({main, selvar}) => console.log(`Main server: ${main}\nPosts platform: ${selvar}`));
