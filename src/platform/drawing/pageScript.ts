import {generateUID} from '../running/generateUID';

/**
 * Runs in every page that the app shows. It tells the page's height, at once and whenever it changes, and which link
 * or picture was tapped. Pictures that are marked as advertisements take no taps.
 */
export const pageScript = `(() => {
  const page = document.documentElement;
  const tell = (event, data, from) => {
    const report = JSON.stringify({event, data, from});
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(report);
    else parent.postMessage(report, '*');
  };
  const tellHeight = from => {
    // Until the view has its width, each word is a line.
    if (!innerWidth) return;
    // "scrollHeight" is never less than the height of the view, so a page that has shrunk is measured otherwise.
    const height = page.scrollHeight > innerHeight ? page.scrollHeight : page.offsetHeight;
    // A page without anything to see is ready, too.
    tell('height', Math.max(1, height), from);
  };
  document.addEventListener('click', event => {
    const link = event.target.closest('a[*|href], area[href]');
    if (link) {
      if (event.defaultPrevented) return;
      // Links of drawings keep their address elsewhere.
      const written = (link.href.baseVal ?? link.getAttribute('href')).trim();
      const {href, protocol} = Object.assign(document.createElement('a'), {href: written});
      const isPage = location.protocol === 'about:';
      if (written[0] === '#') {
        // A page without an address of its own would leave for that of the app.
        if (isPage) event.preventDefault();
        if (isPage) document.getElementById(written.slice(1))?.scrollIntoView();
        return;
      }
      if (/^(data|blob|about):/.test(protocol)) event.preventDefault();
      if (!/^(https?|mailto):/.test(protocol) || href.split('#')[0] === location.href.split('#')[0]) return;
      event.preventDefault();
      // In a text only the reader's finger follows links; sites have scripts that repeat a tap.
      if (event.isTrusted || !isPage) tell('link', /^https?:/i.test(written) ? written : href);
    } else if (event.target.matches('img:not(.quorvadv)')) tell('image_click', event.target.src);
  });
  const sizes = new ResizeObserver(changes => {
    const pictures = changes.filter(({target}) => target !== document.body);
    const tops = pictures.map(({target}) => target.getBoundingClientRect().top + scrollY);
    tellHeight(tops.length ? Math.min(...tops) : undefined);
  });
  const measure = () => {
    tellHeight();
    // An empty page has no body.
    [document.body, ...document.images].filter(Boolean).forEach(each => sizes.observe(each));
  };
  if (document.readyState !== 'loading') return measure();
  document.addEventListener('DOMContentLoaded', measure);
  // A script of the page that doesn't come holds the rest of it up.
  setTimeout(measure, 3000);
})();
true;`;

const own = generateUID();
const rules = `<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${own}'">`;

/** Without it a phone lays a page out as wide as a desk's screen, and shows it small. */
const viewport = '<meta name="viewport" content="width=device-width, initial-scale=1">';
const hasViewport = (html: string) => /<meta\s[^>]*\bname\s*=\s*["']?viewport\b/i.test(html);

/**
 * A page with something of the app's before all of its own: an end would be lost in a page that breaks off within a tag or
 * a comment. Before the document type it would put the page into the browser's quirks mode.
 */
export const withStart = (html: string, start: string) =>
  html.replace(/^(\s|<!--[^]*?-->)*(<!doctype[^>]*>)?/i, type => type + start);

/** Of the page's own scripts none runs when it is `inert`. */
export const withScript = (html: string, inert = false) =>
  withStart(
    html,
    `${inert ? rules : ''}${hasViewport(html) ? '' : viewport}<script nonce="${own}">${pageScript}</script>`,
  );

type PageReport =
  {event: 'height'; data: number; from?: number} | {event: 'link' | 'image_click'; data: string};

const isText = (data: unknown): data is string => typeof data === 'string';

/** What a page reports, if it makes sense: scripts of other people run in pages too. */
export function readReport(text: unknown): PageReport | null {
  let report: {event?: unknown; data?: unknown; from?: unknown} | null;
  try {
    report = JSON.parse(String(text));
  } catch {
    return null;
  }
  const {event, data, from} = report ?? {};
  if (event === 'height') {
    const height = Number(data);
    if (!Number.isFinite(height) || height <= 0) return null;
    return typeof from === 'number' ? {event, data: height, from} : {event, data: height};
  }
  if (!isText(data)) return null;
  if (event === 'link' && /^(https?|mailto):/i.test(data)) return {event, data};
  return event === 'image_click' && /^https?:/i.test(data) ? {event, data} : null;
}
