/*
 * Lays an opaque, centred message over the whole parent and turns all of it into one button.
 */
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** Covers a reader whose article can't be shown; a touch leads back. */
export function ArticleEmpty({onBack, style}: {onBack?: () => void; style?: StyleProp<ViewStyle>}) {
  const {getColor, getStyle, lang} = useApp();
  // Without onBack a touch leads nowhere, but the cover still keeps it from what lies below.
  return (
    <Pressable role="button" onPress={onBack} style={[getStyle(styles.cover), style]}>
      <Icon name="no_inet" size={131} color={getColor('dark_medium')} />
      <QVText style={getStyle(styles.text)}>{lang('offlineNews.error.loadArticle')}</QVText>
    </Pressable>
  );
}

/**
 * The cover is placed absolutely and so takes no part in the layout of its siblings. It needs both
 * the high zIndex and the background to hide them.
 */
const styles = styleTable({
  cover: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: '100%',
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'contentBackground',
  },
  text: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_light',
    textAlign: 'center',
    marginTop: 30,
    marginHorizontal: 16,
  },
});
