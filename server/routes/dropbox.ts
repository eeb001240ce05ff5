/*
 * Imitates the Dropbox calls for listing, uploading, downloading and deleting files, with the
 * files kept in the world's data. accessRoutes registers the consent page and the token route and
 * returns the check that protectedCall runs before each file call. An upload gives a file its id,
 * the list reports it, and download and deletion then name the file by that id. Deletion is done
 * at once, though it answers with a job as the real service does.
 */
import type {FastifyInstance, FastifyReply} from 'fastify';
import type {Call} from '../call';
import type {World} from '../world';
import {accessRoutes} from './cloudAccess';

// Plays the file store in which people keep copies of their portfolios.

type StoredFile = {id: string; name: string; path: string; client_modified: string; content: string};

/**
 * One counter numbers both files and deletion jobs: after the upload of id:1, a deletion becomes
 * job2. It never goes down, so the id of a deleted file isn't given out again.
 */
const makeStore = () => ({
  count: 0,
  files: [] as StoredFile[],
});

export function dropboxRoutes(app: FastifyInstance, world: World) {
  const root = '/dropbox';
  const store = () => world.data(makeStore);
  // Upload and download carry their arguments as JSON in a header, which leaves the body free for
  // the file's content.
  const argument = ({headers}: Call): {path: string} =>
    JSON.parse(String(headers['dropbox-api-arg'] ?? '{}'));

  // Fastify answers 415 to a content type it has no parser for. This one passes the text on
  // unchanged.
  app.addContentTypeParser('application/octet-stream', {parseAs: 'string'}, (_, text, done) =>
    done(null, text),
  );
  const mayCall = accessRoutes(app, world, {
    page: `${root}/oauth2/authorize`,
    token: `${root}/api/oauth2/token/`,
  });

  type Body = {path?: string; entries?: {path: string}[]};
  /** Everything else needs the token. */
  const protectedCall = (path: string, answer: (call: Call<Body>, reply: FastifyReply) => unknown) =>
    app.post(root + path, (call: Call<Body>, reply) =>
      mayCall(call) ? answer(call, reply) : reply.status(401).send({error_summary: 'invalid_access_token/'}),
    );

  protectedCall('/api/2/files/list_folder', ({body}) => ({
    entries: store()
      .files.filter(({path}) => path.startsWith(body.path ?? ''))
      .map(({id, name, client_modified}) => ({id, name, client_modified})),
    has_more: false,
  }));
  protectedCall('/content/2/files/upload', (call, reply) => {
    const {path} = argument(call);
    // The text as it was sent comes first, then a body that is already a string. A parsed body is
    // serialized again only as a last resort, as its spacing may then differ from what was sent.
    const content = call.bodyText ?? (typeof call.body === 'string' ? call.body : JSON.stringify(call.body));
    const {files} = store();
    // Checked before the counter moves, so a refused upload uses up no number and leaves the
    // existing file as it was.
    if (files.some(file => file.path === path))
      return reply.status(409).send({error_summary: 'path/conflict/'});
    const client_modified = new Date(world.now()).toISOString();
    // The name is the last part of the path: "/folios/may.json" gives "may.json".
    const file = {id: `id:${++store().count}`, name: path.split('/').at(-1)!, path, client_modified, content};
    files.push(file);
    return {id: file.id, name: file.name};
  });
  protectedCall('/content/2/files/download', (call, reply) => {
    // The argument is called path but holds an id such as "id:1", as it does in the deletion
    // below. Only upload and list work with real paths.
    const file = store().files.find(({id}) => id === argument(call).path);
    return file
      ? reply.type('application/octet-stream').send(file.content)
      : reply.status(409).send({error_summary: 'path/not_found/'});
  });
  protectedCall('/api/2/files/delete_batch', ({body}) => {
    const ids = (body.entries ?? []).map(({path}) => path);
    // Ids that match no file are passed over without an error, and an absent list deletes nothing.
    store().files = store().files.filter(({id}) => !ids.includes(id));
    return {'.tag': 'async_job_id', async_job_id: `job${++store().count}`};
  });
  protectedCall('/api/2/files/delete_batch/check', () => ({'.tag': 'complete', entries: []}));
}
