/*
 * Turns the filled-in entries of a user's social links into a list of rows that open the matching
 * pages.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {openLink} from '#/platform/exchange/links';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {SocialLinks} from '#/types/user';

/** Links to the user's pages in social networks. */
export function UserProfileNetworks({links}: {links: SocialLinks}) {
  const {getColor, getStyle, lang} = useApp();
  // The order follows the constants, not the user's record, and a network without an entry yields
  // null. The stored value is appended to baseURL as it is, so it must hold just the part after
  // it. The visible text is the same in each row; the label is what tells a screen reader which
  // network is meant.
  return AppConstants.userSocials.map(({key, icon, iconSize, marginRight, translation, baseURL}) =>
    links[key] ? (
      <DebouncedTouchable
        key={key}
        role="link"
        aria-label={lang(translation)}
        onPress={() => void openLink(`${baseURL}${links[key]}`)}
        style={getStyle(styles.row)}
      >
        <View style={getStyle(styles.icon)}>
          <Icon
            name={icon}
            size={iconSize}
            color={getColor('medium_light')}
            style={{marginEnd: marginRight}}
          />
        </View>
        <QVText style={getStyle(styles.link)}>{lang('user.openProfile')}</QVText>
      </DebouncedTouchable>
    ) : null,
  );
}

/**
 * The fixed icon width lines up the texts although the icons differ in size.
 */
const styles = styleTable({
  row: {minHeight: 40, flexDirection: 'row', alignItems: 'center'},
  icon: {width: 39},
  link: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'link'},
});
