import type {FastifyInstance} from 'fastify';
import type {ProtectionTest} from '#/types/api';
import {signatureMatches} from '../protection';

export function commonRoutes(app: FastifyInstance) {
  app.get<{Reply: ProtectionTest}>('/m-api/v6/:lang/test-protect/', request => ({
    signatureMatches: signatureMatches(request),
  }));
  app.get('/m-api/v6/:lang/ping/', () => ({ok: true}));
  app.get('/address/', (_, reply) => reply.type('text/plain').send('203.0.113.7'));
}
