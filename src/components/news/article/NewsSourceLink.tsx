/*
 * Draws the host of an article as a pressable text beside the logo of the source, with an optional
 * line above that invites to read on. A press hands the link to openLink.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {openLink} from '#/platform/exchange/links';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {SourceLogo} from './NewsSourceRow';

type Props = {
  link?: string;
  /**
   * The text to show. It comes ready from the caller and isn't derived from the link.
   */
  host: string;
  sourceLogo?: string;
  /** Invites to read on at the source. */
  goToSource?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Leads from an article to the page that it comes from. */
export function NewsSourceLink({link, host, sourceLogo, goToSource = false, style}: Props) {
  const {getStyle, lang} = useApp();
  // Without a link there is nothing to open, so the logo and the invitation go too. This return
  // must stay below the hook, which has to run in each draw.
  if (!link) return null;
  // The hitSlop adds 14 above and below a line of 16, which makes 44 to touch.
  return (
    <View style={[getStyle(styles.block), style]}>
      {goToSource ? <QVText style={getStyle(styles.label)}>{lang('news.readSource')}</QVText> : null}
      <View style={getStyle(styles.row)}>
        <SourceLogo address={sourceLogo} />
        <DebouncedTouchable role="link" hitSlop={14} onPress={() => void openLink(link)}>
          <QVText plain numberOfLines={1} style={getStyle(styles.host)}>
            {host}
          </QVText>
        </DebouncedTouchable>
      </View>
    </View>
  );
}

const styles = styleTable({
  block: {alignItems: 'flex-start', marginTop: 16, marginHorizontal: 16},
  label: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light', marginBottom: 12},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'},
  host: {fontSize: 12, lineHeight: 16, fontFamily: font(500), color: 'qvBlue'},
});
