/*
 * Gathers the route functions into one list for each of the two servers, so that whoever sets up a
 * server can call them in turn with its app and the world.
 */
import type {FastifyInstance} from 'fastify';
import type {World} from '../world';
import {accountRoutes} from './account';
import {alertRoutes} from './alerts';
import {coinRoutes} from './coins';
import {commentRoutes} from './comments';
import {commonRoutes} from './common';
import {dropboxRoutes} from './dropbox';
import {gameRoutes} from './game';
import {googleDriveRoutes} from './googleDrive';
import {memeRoutes} from './memes';
import {newsRoutes} from './news';
import {notificationRoutes} from './notifications';
import {pageRoutes} from './pages';
import {pictureRoutes} from './pictures';
import {pollRoutes} from './polls';
import {portfolioRoutes} from './portfolios';
import {postListRoutes} from './postLists';
import {postRoutes} from './posts';
import {providerRoutes} from './provider';
import {signInRoutes} from './signIn';
import {startRoutes} from './start';
import {testRoutes} from './tests';

/**
 * Each function adds its routes to the app it is given and returns nothing.
 */
export type Routes = (app: FastifyInstance, world: World) => void;

/**
 * Both servers need these, and an app answers only the routes added to itself, so they are part of
 * both lists.
 */
const everywhere: Routes[] = [testRoutes, pageRoutes, pictureRoutes];

/**
 * A new group of routes is reachable on the main server only once it is listed here.
 */
export const mainRoutes: Routes[] = [
  ...everywhere,
  accountRoutes,
  alertRoutes,
  coinRoutes,
  commentRoutes,
  commonRoutes,
  dropboxRoutes,
  gameRoutes,
  googleDriveRoutes,
  memeRoutes,
  newsRoutes,
  notificationRoutes,
  pollRoutes,
  portfolioRoutes,
  providerRoutes,
  signInRoutes,
  startRoutes,
];

/** The posts platform has a server of its own. */
export const selvarRoutes: Routes[] = [...everywhere, postListRoutes, postRoutes];
