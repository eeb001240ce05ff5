import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {readReport, withScript} from './pageScript';
import type * as phone from './pageView';

/** Most sites refuse to stand in a frame of another page. */
export const canShowSites: boolean = false;

/** Scripts can tell of taps that there were none of; the browser knows better. */
const wasTapped = () => navigator.userActivation?.isActive ?? true;

/** A frame that can't read what the app has saved, nor go anywhere by itself. */
export const PageView: typeof phone.PageView = ({
  page,
  onHeight,
  onPicture,
  onVisit,
  onError,
  scrolls = true,
  inert,
}) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const html = 'html' in page ? page.html : '';
  /** The page whose scripts have led away from it. It comes back without them. */
  const [left, setLeft] = useState<string | null>(null);
  const isInert = inert || left === html;

  const receive = useEffectEvent(({source, data}: MessageEvent) => {
    const report = source === frame.current?.contentWindow ? readReport(data) : null;
    if (report?.event === 'height') onHeight?.(report.data, report.from);
    if (report?.event === 'image_click') onPicture?.(report.data);
    if (report?.event === 'link' && wasTapped()) onVisit({url: report.data, isTapped: true});
  });
  const key = `${isInert} ${html}`;
  const loaded = useRef('');
  const noteLoad = () => {
    const isOther = loaded.current === key;
    loaded.current = key;
    if (isOther && isInert) onError?.();
    else if (isOther) setLeft(html);
  };
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <iframe
      // Each page has a frame of its own, which loads once: whatever loads there next is another one.
      key={key}
      onLoad={noteLoad}
      ref={frame}
      title=" "
      sandbox="allow-scripts"
      scrolling={scrolls ? undefined : 'no'}
      srcDoc={withScript(html, isInert)}
      style={{flex: 1, minHeight: 0, border: 0}}
    />
  );
};
