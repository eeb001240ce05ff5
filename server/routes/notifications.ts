/*
 * Serves the notification center of a device and the push settings of a user. Entries are found by
 * the device in the path and not by the signed-in user, while settings are kept by user id.
 * notificationPage is exported apart from its route, so that a page can be had without a request.
 */
import type {FastifyInstance} from 'fastify';
import type {NotificationPage, PushSettings} from '#/types/notifications';
import {pageOf, type Call} from '../call';
import {entriesOf, hasUnread, markRead, notificationItem, removeEntries} from '../data/notifications/center';
import {defaultPushSettings, pushSettings} from '../data/notifications/settings';
import {userOf} from '../tokens';
import type {World} from '../world';

/**
 * Entries are put into words only after the page was cut, and in the language asked for now, so
 * one entry can be read in several languages.
 */
export function notificationPage(world: World, device: string, language: string, page?: string) {
  const {items, ...rest} = pageOf(entriesOf(world, device), page);
  return {...rest, items: items.map(entry => notificationItem(world, entry, language))};
}

export function notificationRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang/notification-center';
  /** The entry that a path names; none for "all". */
  const idIn = ({params}: Call) => (params.id === 'all' ? undefined : Number(params.id));

  app.get(`${root}/article-settings/`, (call: Call): PushSettings => {
    // Requests without a user all share the key 0. Until something is saved, the defaults for the
    // path's language are returned, and reading does not store them.
    const kept = world.data(pushSettings).get(userOf(world, call) ?? 0);
    return kept ?? defaultPushSettings(call.params.lang);
  });
  app.put(`${root}/article-settings/`, (call: Call<PushSettings>) => {
    // The body replaces the kept settings as a whole. Nothing is merged, so a client has to send
    // every field.
    world.data(pushSettings).set(userOf(world, call) ?? 0, call.body);
    return {ok: true};
  });

  app.get(`${root}/:device/`, ({params, query}: Call): NotificationPage =>
    notificationPage(world, params.device, params.lang, query.page),
  );
  // The body is the bare JSON value, not an object with a field, which is why it is serialized
  // here by hand.
  app.get(`${root}/:device/have-unread/`, ({params}: Call, reply) =>
    reply.type('application/json').send(JSON.stringify(hasUnread(world, params.device))),
  );
  // With "all" in the path, idIn yields undefined and markRead gets no id to narrow it down.
  // Deletion below works the same way.
  app.put(`${root}/:device/:id/`, (call: Call) => {
    markRead(world, call.params.device, idIn(call));
    return {ok: true};
  });
  app.delete(`${root}/:device/:id/`, (call: Call) => {
    removeEntries(world, call.params.device, idIn(call));
    return {ok: true};
  });
}
