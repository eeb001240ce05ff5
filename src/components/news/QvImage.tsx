/*
 * Layers an article's picture: the emblem lies at the bottom, the picture covers it once there is
 * one to draw, and the video mark and offline tag lie on top. The type decides the measures and
 * where the emblem and tag sit.
 */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {NoImage} from '#/components/loaders/NoImage';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {OfflineNewsTag} from './OfflineNewsTag';

type Props = {
  item: Partial<Pick<NewsItem, 'image' | 'hasVideo' | '_offline'>>;
  /**
   * The big card and the selvar type drop the end margin that parts a small picture from its text.
   * Without a type the box looks like news_small.
   */
  type?: 'news_small' | 'news_big' | 'selvar';
  /** The article was opened before. */
  isSeen?: boolean;
  /**
   * Leaves out the whole box, not just the picture, so it takes no room and the marks go too.
   */
  noPictures?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Kept outside the component so that each render passes the same object.
 */
const whole = {width: '100%', height: '100%'} as const;

/** An article's picture in a box that has its size from the start, with the emblem behind it. */
export function QvImage({item, type, isSeen = false, noPictures = false, style}: Props) {
  const {getColor, getStyle} = useApp();
  // Must stay below the hook above, which has to run on every render.
  if (noPictures) return null;
  // These are minimums, so a style from the caller can make the box larger but not smaller.
  const {regularCardImageWidth: minWidth, regularCardImageHeight: minHeight} = utils.getNewsListStyles();
  const isBig = type === 'news_big';
  return (
    <View
      style={[
        getStyle(styles.box),
        {minWidth, minHeight},
        style,
        type === 'selvar' && getStyle(styles.selvar),
        isBig && {marginEnd: 0},
      ]}
    >
      <View style={[StyleSheet.absoluteFill, isSeen && {opacity: 0.5}]}>
        {isBig ? (
          // White text lies over its lower part.
          <NoImage size={32} backgroundColor={getColor('qvMedium')} style={getStyle(styles.upperEmblem)} />
        ) : (
          <NoImage size={32} />
        )}
        {item.image ? (
          <QvBaseImage source={item.image} containerStyle={StyleSheet.absoluteFill} style={whole} />
        ) : null}
      </View>
      {item.hasVideo ? (
        <View style={[getStyle(styles.video), {backgroundColor: hex2rgba(getColor('qvDark'), 90)}]}>
          <Icon name="triangle_right" size={10} color={getColor('white')} style={{start: 1}} />
        </View>
      ) : null}
      {item._offline ? (
        <OfflineNewsTag style={{position: 'absolute', top: isBig ? 8 : 4, start: isBig ? 8 : 4}} />
      ) : null}
    </View>
  );
}

/**
 * The box cuts its absolutely placed layers to the rounded corners. The video mark is a circle
 * because its radius of 12 is half its side of 24.
 */
const styles = styleTable({
  box: {alignItems: 'center', justifyContent: 'center', marginEnd: 16, borderRadius: 8, overflow: 'hidden'},
  selvar: {width: '100%', height: 208, marginEnd: 0},
  upperEmblem: {justifyContent: 'flex-start', paddingTop: 16},
  video: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12},
});
