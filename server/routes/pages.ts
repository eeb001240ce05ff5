/*
 * Plays the web sites that the app opens: a source page for each known article, a player page, and
 * a plain text page for any other address under /site/. The more specific paths win over the
 * wildcard whatever their order.
 */
import type {FastifyInstance} from 'fastify';
import {hostOf, type Call} from '../call';
import {findArticle} from '../data/news/articles';
import {playerPage, sourcePage} from '../data/news/page';
import type {World} from '../world';

/** Stands in for the web sites that the app opens. */
export function pageRoutes(app: FastifyInstance, world: World) {
  app.get('/site/news/:id/', (call: Call, reply) => {
    const stub = findArticle(world, Number(call.params.id));
    if (!stub) return reply.callNotFound();
    return reply.type('text/html; charset=utf-8').send(sourcePage(world, hostOf(call), stub));
  });
  app.get('/site/player/', (_, reply) => reply.type('text/html; charset=utf-8').send(playerPage));
  // The address is sent as plain text, so a browser shows it literally and doesn't read it as
  // markup.
  app.get('/site/*', ({url}, reply) =>
    reply.type('text/plain; charset=utf-8').send(`Development server\n\nThe app opened this page:\n${url}`),
  );
}
