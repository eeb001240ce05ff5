/*
 * Shows the latest announcement from the store in a modal and remembers its id once it is closed.
 * What is drawn is a copy in local state, so an announcement that arrives meanwhile doesn't
 * replace the page being read. Closing puts the id into the store and empties the copy, and the
 * next render looks at the latest announcement again.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {QVModal} from '#/components/frames/QVModal';
import {PageView} from '#/platform/drawing/pageView';
import {openLink} from '#/platform/exchange/links';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {appAnnoSeenSetAction} from '#/store/slices/app';
import type {Announcement} from '#/types/init';
import {utils} from '#/utils';
import {isDue, pageOf} from './announcement';

/**
 * Both the first height and the limit: a page of 250 gets a frame of 350, one of 600 is held at
 * 400 and has to scroll.
 */
const MAX_HEIGHT = 400;
/** Of the frame around the page. */
const FRAME = 100;

/** Shows each announcement of the server once, while the news are open. One that comes meanwhile waits for its turn. */
export function AnnouncementPopup() {
  const dispatch = useAppDispatch();
  const isTime = useAppSelector(({nav}) => nav.current === 'News');
  const latest = useAppSelector(({common}) => common.announcement_payload);
  const seen = useAppSelector(({app}) => app.announcement_seen_list);
  const isDark = useAppSelector(({app}) => app.style_params.dark_theme);
  const [shown, setShown] = useState<Announcement | null>(null);
  const [height, setHeight] = useState(MAX_HEIGHT);
  // State set during a render makes React draw again at once, and the check for an empty copy
  // keeps that from repeating. The tab matters only here: an announcement already taken stays when
  // the user goes to another tab.
  if (!shown && isTime && isDue(latest, seen)) setShown(latest);

  const id = shown?.id;
  // Depends on the id alone, so changes of height or theme don't report the same announcement
  // twice.
  useEffect(() => {
    if (id)
      utils.eventReporter({analyticsEvent: 'CustomPopup', data: {Language: utils.getLang(), Screen: 'News'}});
  }, [id]);

  if (!shown) return null;
  // The id has to reach the seen list, since the next render compares the latest announcement with
  // it. The height goes back to the limit because the next page hasn't been measured yet.
  const close = () => {
    if (id) dispatch(appAnnoSeenSetAction(id));
    setShown(null);
    setHeight(MAX_HEIGHT);
  };
  const openOutside = async (address: string) => {
    // Only an address that was really opened is reported.
    if (!(await openLink(address))) return;
    utils.eventReporter({
      analyticsEvent: 'OpenInBrowser',
      data: {
        Link: address,
        Screen: 'News',
        Language: utils.getLang(),
        Domain: utils.getHostnameFromRegex(address) ?? '',
      },
    });
  };
  return (
    <QVModal closable={false} hideModal={close} style={{width: '100%', height}}>
      <View style={{flex: 1, alignSelf: 'stretch'}}>
        <PageView
          page={{html: pageOf(shown, isDark)}}
          onHeight={page => setHeight(Math.min(page + FRAME, MAX_HEIGHT))}
          onVisit={({url}) => {
            // The page needs its answer at once, so the opening runs on by itself.
            void openOutside(url);
            return false;
          }}
        />
      </View>
    </QVModal>
  );
}
