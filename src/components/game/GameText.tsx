import {QVText, type QVTextProps} from '#/components/text/QVText';
import {AppConstants} from '#/constants/AppConstants';
import {Fitting} from '#/platform/drawing/fitting';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {useApp} from '../useApp';

type Props = QVTextProps & {
  /** Shrinks until it fits into its `numberOfLines`, one when none is given. */
  fits?: boolean;
  /** Without the shadow. */
  flat?: boolean;
};

/** The game's lettering: white capitals with a shadow. What `style` holds goes before. */
export function GameText({
  fits = false,
  flat = false,
  numberOfLines = fits ? 1 : undefined,
  style,
  children,
  ...rest
}: Props) {
  const {getStyle} = useApp();
  return (
    <QVText
      adjustsFontSizeToFit={fits}
      numberOfLines={numberOfLines}
      style={[getStyle(styles.text), flat ? null : AppConstants.farmingTextShadow, style]}
      {...rest}
    >
      {fits ? <Fitting lines={numberOfLines ?? 1}>{children}</Fitting> : children}
    </QVText>
  );
}

const styles = styleTable({
  text: {fontFamily: font(600, true), color: 'white', textTransform: 'uppercase'},
});
