import {useEffect, useEffectEvent, useRef} from 'react';
import {readReport, withScript} from './pageScript';
import type * as phone from './pageView';

/** Most sites refuse to stand in a frame of another page. */
export const canShowSites: boolean = false;

/** A frame that can't read what the app has saved, nor go anywhere by itself. */
export const PageView: typeof phone.PageView = ({
  page,
  onHeight,
  onPicture,
  onVisit,
  scrolls = true,
  inert,
}) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent(({source, data}: MessageEvent) => {
    const report = source === frame.current?.contentWindow ? readReport(data) : null;
    if (report?.event === 'height') onHeight?.(report.data, report.from);
    if (report?.event === 'image_click') onPicture?.(report.data);
    if (report?.event === 'link') onVisit({url: report.data, isTapped: true});
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <iframe
      ref={frame}
      title=" "
      sandbox="allow-scripts"
      scrolling={scrolls ? undefined : 'no'}
      srcDoc={'html' in page ? withScript(page.html, inert) : ''}
      style={{flex: 1, minHeight: 0, border: 0}}
    />
  );
};
