import cors from '@fastify/cors';
import fastify, {type FastifyError, type FastifyReply, type FastifyRequest} from 'fastify';
import {settings} from '#/settings';
import {messageIn} from './data/messages';
import {checkProtection} from './protection';
import {Refusal} from './refusal';
import {mainRoutes, selvarRoutes, type Routes} from './routes/all';
import {userOf} from './tokens';
import {createWorld, type World, type WorldOptions} from './world';

/** Hears of each call once it is answered. */
type OnCall = (request: FastifyRequest, reply: FastifyReply) => void;
const isAppCall = (url: string) => /^\/(m-api|api)\//.test(url);

function createServer(world: World, accessKey: string, routes: Routes[], onCall?: OnCall) {
  const app = fastify({
    forceCloseConnections: true,
    // Pictures and log files travel as text inside the bodies.
    bodyLimit: 32 * 2 ** 20,
    // The staging and pre-release servers are this one too; their addresses differ only in the first step of the path.
    rewriteUrl: ({url = '/'}) => url.replace(/^\/(staging|pre-release)(?=\/)/, ''),
  });

  app.register(cors, {
    methods: ['GET', 'POST', 'PUT', 'DELETE'],
    allowedHeaders: [
      'Accept',
      'Authorization',
      'Cache-Control',
      'Content-Type',
      'Dropbox-API-Arg',
      'X-Auth-Token',
      'X-Private-Key',
      'X-Request-Start-Local-Date',
      'x-version',
    ],
    exposedHeaders: ['x-last-modified'],
    maxAge: 600,
  });

  app.addContentTypeParser('application/json', {parseAs: 'string'}, (request, text: string, done) => {
    request.bodyText = text;
    try {
      done(null, text ? JSON.parse(text) : undefined);
    } catch {
      done(new Refusal(400, 'error.json', 'The body is no JSON.'));
    }
  });
  app.addHook('preValidation', async request => {
    // Routes read fields of the body without asking whether there is one.
    request.body ??= {};
    if (!isAppCall(request.url)) return;
    checkProtection(accessKey, request, world);
    userOf(world, request);
  });

  app.setErrorHandler<FastifyError | Refusal>((error, {params}, reply) => {
    const {statusCode = 500, code = 'error.server', message} = error;
    if (statusCode >= 500) console.error(error);
    const msg = messageIn((params as {lang?: string}).lang, code) ?? message;
    return reply.status(statusCode).send({code, msg, ...('more' in error ? error.more : {})});
  });
  app.setNotFoundHandler(({method, url}, reply) =>
    reply.status(404).send({code: 'error.not_found', msg: `No such call: ${method} ${url}`}),
  );
  if (onCall) app.addHook('onResponse', async (request, reply) => onCall(request, reply));

  routes.forEach(add => add(app, world));
  return app;
}

type Options = WorldOptions & {
  /** 0 picks a free port. */
  port?: number;
  selvarPort?: number;
  host?: string;
  onCall?: OnCall;
};

/** The main server and the posts platform's, over one set of sample data. */
export function createServers({port = 4100, selvarPort = 4101, host, onCall, ...options}: Options = {}) {
  const world = createWorld(options);
  const main = createServer(world, settings.apiKey, mainRoutes, onCall);
  const selvar = createServer(world, settings.selvarApiKey, selvarRoutes, onCall);
  return {
    world,
    /** Resolves to the base addresses. */
    async start() {
      const [mainUrl, selvarUrl] = await Promise.all([
        main.listen({port, host}),
        selvar.listen({port: selvarPort, host}),
      ]);
      return {main: `${mainUrl}/`, selvar: `${selvarUrl}/`};
    },
    stop: () => Promise.all([main.close(), selvar.close()]),
  };
}
