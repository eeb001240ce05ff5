/*
 * Imitates the Google Drive calls for listing, uploading, reading and deleting an app's files,
 * with the files kept in the world's data. accessRoutes registers the consent page and token route
 * and returns the check that protectedCall makes before each file call. An upload arrives as one
 * multipart text, which partsOf splits into the file's description and its content.
 */
import type {FastifyInstance, FastifyReply} from 'fastify';
import type {Call} from '../call';
import type {World} from '../world';
import {accessRoutes} from './cloudAccess';

// Plays the part of Google Drive in which an app keeps files of its own.

type StoredFile = {id: string; name: string; content: string};

const makeFiles = () => ({count: 0, all: [] as StoredFile[]});

/** The texts of a body of several parts. */
function partsOf(body: string) {
  // The first line is the mark between parts. Splitting "--x…--x…--x--" at "--x" leaves an empty
  // piece in front and "--" at the end, which slice(1, -1) drops. Within a part the text starts 4
  // characters after the start of the blank line's "\r\n\r\n", and the last 2 characters are the
  // line break before the next mark.
  const [mark] = body.split('\r\n', 1);
  const parts = body.split(mark).slice(1, -1);
  return parts.map(part => part.slice(part.indexOf('\r\n\r\n') + 4, -2));
}

export function googleDriveRoutes(app: FastifyInstance, world: World) {
  const root = '/google';
  const files = () => world.data(makeFiles);
  // Fastify has no parser for this type by default and would answer 415. The pattern is open at
  // its end because the header goes on with the boundary.
  app.addContentTypeParser(/^multipart\/related/, {parseAs: 'string'}, (_, text, done) => done(null, text));
  const mayCall = accessRoutes(app, world, {page: `${root}/consent`, token: `${root}/token`});

  const protectedCall = (
    method: 'GET' | 'POST' | 'DELETE',
    path: string,
    answer: (call: Call<string>, reply: FastifyReply) => unknown,
  ) =>
    app.route({
      method,
      url: root + path,
      handler: (call: Call<string>, reply) =>
        mayCall(call) ? answer(call, reply) : reply.status(401).send({error: {code: 401}}),
    });
  const missing = (reply: FastifyReply) => reply.status(404).send({error: {code: 404}});

  protectedCall('GET', '/drive/v3/files', () => ({
    files: files().all.map(({id, name}) => ({id, name})),
  }));
  protectedCall('POST', '/upload/drive/v3/files', ({body}) => {
    // The order of the parts matters: first JSON with the name, then the content, which is kept as
    // plain text and never parsed.
    const [about, content] = partsOf(body);
    const file: StoredFile = {id: `drive${++files().count}`, name: JSON.parse(about).name, content};
    // New files go in front, so the list shows the latest upload first.
    files().all.unshift(file);
    return {id: file.id, name: file.name};
  });
  protectedCall('GET', '/drive/v3/files/:id', ({params}, reply) => {
    const file = files().all.find(({id}) => id === params.id);
    return file ? reply.type('application/json').send(file.content) : missing(reply);
  });
  protectedCall('DELETE', '/drive/v3/files/:id', ({params}, reply) => {
    const {all} = files();
    const index = all.findIndex(({id}) => id === params.id);
    // Without this check, an index of -1 would make splice remove the last file.
    if (index < 0) return missing(reply);
    all.splice(index, 1);
    return reply.status(204).send();
  });
}
