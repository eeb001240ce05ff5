import assert from 'node:assert/strict';
import {setTimeout as wait} from 'node:timers/promises';
import type {RouteParams, ScreenName} from '#/types/navigation';
import {startApp, type Build} from './app';
import {connectionOf, createDevice, type Device} from './device';
import {navigationOf} from './navigation';
import type {Platform} from './nativeSources';
import {textOf, type Screen, type ViewNode} from './screen';

/** How long a phone may take to show something, in milliseconds. */
const PATIENCE = 20_000;
/** So long an app may still save what it holds after the user has left it. */
const LEAVING = 500;

const says = (node: ViewNode, text: string) =>
  [textOf(node), node.props.accessibilityLabel, node.props.role].includes(text);

/** The last drawn view that bears a text, a label or a role, with the views around it from the inside out. */
function find(screen: Screen, text: string) {
  let found: ViewNode[] = [];
  const search = (node: ViewNode, around: ViewNode[]) => {
    const path = [node, ...around];
    if (says(node, text)) found = path;
    screen.childrenOf(node).forEach(child => search(child, path));
  };
  screen.childrenOf().forEach(node => search(node, []));
  return found;
}

/**
 * A phone with the app on it, which a visit uses by what stands on the screen. `calls` are those that the servers have
 * answered.
 */
export function createPhone(platform: Platform, build: Build, calls: string[], isNew = false) {
  const device = createDevice(platform);
  if (isNew) device.files.clear();
  const errors: unknown[] = [];
  const start = () => startApp(device, build, error => errors.push(error));
  let app = start();

  /** An error anywhere in the app ends the visit. */
  const check = () => {
    if (errors.length) throw errors[0];
  };
  async function until<T>(look: () => T, failure: () => string): Promise<NonNullable<T>> {
    for (const end = Date.now() + PATIENCE; ; await wait(20)) {
      check();
      const found = look();
      if (found) return found;
      assert.ok(Date.now() < end, failure());
    }
  }
  const shown = () => app.screen.texts().join(' | ');

  return {
    device,
    /** Waits until a text, a label or a role is on the screen. */
    see: (text: string) =>
      until(
        () => find(app.screen, text).length > 0,
        () => `"${text}" doesn't appear. The screen shows: ${shown()}`,
      ),
    /** Presses what bears a text, a label or a role, once it is there. */
    async press(text: string) {
      const target = await until(
        () => find(app.screen, text).find(({props}) => props.onClick),
        () => `There is no "${text}" to press. The screen shows: ${shown()}`,
      );
      app.screen.fire(target, 'topClick');
      await wait(0);
      check();
    },
    /** Types into the field that bears a label, once it is there. */
    async write(label: string, text: string) {
      const field = await until(
        () => find(app.screen, label).find(({view}) => view.includes('TextInput')),
        () => `There is no field "${label}". The screen shows: ${shown()}`,
      );
      app.screen.fire(field, 'topChange', {text, eventCount: 1});
    },
    /** How much the views around a text leave free below it. */
    roomBelow: (text: string) =>
      find(app.screen, text).reduce(
        (room, {props}) => room + (props.marginBottom ?? 0) + (props.paddingBottom ?? 0),
        0,
      ),
    /** Waits until a server has answered a call: "200 GET /path". */
    hear: (call: string) =>
      until(
        () => calls.some(answered => answered.startsWith(call)),
        () => `The servers don't hear "${call}", but: ${calls.join(', ')}`,
      ),
    /** Waits until the app has asked the system for something. */
    ask: (request: string) =>
      until(
        () => device.asked.includes(request),
        () => `The app doesn't ask to ${request}, but: ${device.asked.join(', ')}`,
      ),
    /** A web page on the screen sends an event. */
    async tellOfPage(event: string, content: object) {
      const page = await until(
        () => app.screen.viewsOf('RNCWebView').at(-1),
        () => `There is no web page. The screen shows: ${shown()}`,
      );
      app.screen.fire(page, event, content);
    },
    /** The user has changed the size of the system's fonts, or has swiped the app away and opens it again. */
    drawAnew: () => app.drawAnew(),
    /** Opens a screen by its route. */
    async open<Route extends ScreenName>(route: Route, params?: RouteParams[Route]) {
      const navigation = await until(
        () => navigationOf(app.screen),
        () => 'There is no navigation.',
      );
      navigation.navigate(route, params);
    },
    /** The connection comes or goes while the app runs. */
    connect(isOnline: boolean) {
      device.isOnline = isOnline;
      app.emit('netInfo.networkStatusDidChange', connectionOf(device));
    },
    /** Leaves the app, ends it and starts it again, on a device that may have changed meanwhile. */
    async restart(change: Partial<Device> = {}) {
      app.emit('appStateDidChange', {app_state: 'background'});
      await wait(LEAVING);
      app.close();
      Object.assign(device, change);
      app = start();
    },
    check,
    close: () => app.close(),
  };
}
export type Phone = ReturnType<typeof createPhone>;
