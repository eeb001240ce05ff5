/*
 * Answers the small requests that belong to no feature: a signature test, a ping, an address, the
 * current announcement, feedback and push subscriptions. Apart from the signature test and the
 * announcement, the replies are fixed, and nothing sent here is stored.
 */
import type {FastifyInstance} from 'fastify';
import type {ProtectionTest} from '#/types/api';
import type {Announcement} from '#/types/init';
import {announcement} from '../data/announcement';
import {signatureMatches} from '../protection';
import {Refusal} from '../refusal';
import type {World} from '../world';

export function commonRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang';
  const ok = () => ({ok: true});

  app.get<{Reply: ProtectionTest}>(`${root}/test-protect/`, request => ({
    signatureMatches: signatureMatches(request, world),
  }));
  app.get(`${root}/ping/`, ok);
  app.get('/address/', (_, reply) => reply.type('text/plain').send('203.0.113.7'));

  app.get(`${root}/announcements/:platform/:version/`, (): Announcement => world.data(announcement).current);

  app.post(`${root}/feedback/negative/`, ok);
  app.post<{Body: {email?: string; message?: string}}>(`${root}/feedback/`, ({body}) => {
    // Both fields are required, and an empty string counts as missing. The negative feedback route
    // above has no such check and accepts any body.
    if (!body.email || !body.message) throw new Refusal(400, 'error.empty');
    return {ok: true};
  });

  // Devices that want pushes; none are sent from here.
  app.post(`${root}/subscribes/`, ok);
  app.delete(`${root}/subscribes/`, ok);
}
