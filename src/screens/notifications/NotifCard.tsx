/*
 * Draws a notification as a card with two touch areas: the texts hand the entry to onRead, the
 * trash icon hands it to onDel. The card keeps no state of its own, so a read mark or a deletion
 * shows only when the parent passes changed data.
 */
import dayjs from 'dayjs';
import {memo} from 'react';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Ripple} from '#/components/touch/Ripple';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NotificationItem} from '#/types/notifications';
import {typeLabel} from './notificationList';

type Act = (entry: NotificationItem) => void;
/**
 * Both handlers are optional; without one the touch area is still drawn, but pressing it does
 * nothing.
 */
type Props = {item: NotificationItem; onRead?: Act; onDel?: Act};

/** One entry of the notification center. A tap marks it as read. */
export const NotifCard = memo(function NotifCard({item, onRead, onDel}: Props) {
  // memo compares the props by reference, so an entry changed in place would not be redrawn: a
  // changed entry has to be a new object.
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const {type, timestamp, title, description, read} = item;
  // The timestamp is in seconds, not milliseconds, and is shown in the device's time zone: 86400
  // gives 02.01.1970 00:00 in UTC.
  const time = dayjs.unix(timestamp).format('DD.MM.YYYY HH:mm');
  const color = {color: getColor(read ? 'qvMedium' : 'dark_white')};
  return (
    <ShadowContainer style={getStyle(styles.card)}>
      <DebouncedTouchable activeOpacity={0.5} onPress={() => onRead?.(item)} style={getStyle(styles.texts)}>
        <QVText style={getStyle(styles.line)}>
          {type ? typeLabel(type, lang) : 'Global'} | {time}
        </QVText>
        {/* They may hold what other users wrote. */}
        <QVText plain style={[getStyle(styles.title), color, writtenLike(title)]}>
          {title}
        </QVText>
        <QVText plain style={[getStyle(styles.description), color, writtenLike(description)]}>
          {description}
        </QVText>
      </DebouncedTouchable>
      <Ripple
        role="button"
        aria-label={say('delete')}
        onPress={() => onDel?.(item)}
        style={getStyle(styles.trash)}
      >
        <Icon name="trash_circled" size={20} color={getColor('dark_light')} />
      </Ripple>
    </ShadowContainer>
  );
});

/**
 * The trash area is 44 by 44 around an icon of 20, to be easy to hit.
 */
const styles = styleTable({
  card: {
    marginHorizontal: 16,
    marginBottom: 8,
    borderRadius: 8,
    flexDirection: 'row',
    backgroundColor: 'default_dark_grey',
  },
  texts: {flex: 1, alignItems: 'flex-start', paddingStart: 16, paddingVertical: 12, gap: 4},
  line: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'qvMedium'},
  title: {fontSize: 14, lineHeight: 20, fontFamily: font(600)},
  description: {fontSize: 14, lineHeight: 20, fontFamily: font(400)},
  trash: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
});
