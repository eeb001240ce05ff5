import type {FastifyInstance} from 'fastify';

/** Stands in for the web sites that the app opens in the browser. */
export function pageRoutes(app: FastifyInstance) {
  app.get('/site/*', ({url}, reply) =>
    reply.type('text/plain; charset=utf-8').send(`Development server\n\nThe app opened this page:\n${url}`),
  );
}
