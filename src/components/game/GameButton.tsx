import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {useApp} from '../useApp';
import {GameText} from './GameText';
import {Shaker} from './Shaker';

type Props = {
  label: string;
  /** Without it the button is only a picture of one. */
  onPress?: () => void;
  red?: boolean;
  /** Goes before `red`, of which only the face's shade is left. */
  gray?: boolean;
  /** Shakes while something is on its way. It can still be pressed. */
  isFetching?: boolean;
  /** Of the whole button; it takes the room that it is given. */
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

const across = {start: {x: 0, y: 0}, end: {x: 1, y: 0}};

const looks = {
  green: {rim: ['#14AB80', '#5FE032'], edge: '#CCFF00'},
  red: {rim: ['#633936', '#C9746E'], edge: '#FF8D00'},
  gray: {rim: ['#b1b1b1', '#b1b1b1'], edge: '#eeeeee'},
} as const;

/** The game's shining button. */
export function GameButton({label, onPress, red, gray, isFetching, style, labelStyle}: Props) {
  const {getStyle} = useApp();
  const {rim, edge} = looks[gray ? 'gray' : red ? 'red' : 'green'];
  const face = [styles.face, {borderTopColor: edge}];
  const content = (
    <>
      <QvBaseImage
        source={red ? images.farmingButtonRed : images.farmingButtonGreen}
        gray={gray}
        resizeMode="fill"
        style={styles.picture}
      />
      <GameText fits style={[getStyle(texts.label), labelStyle]}>
        {label}
      </GameText>
    </>
  );
  return (
    <Shaker isStill={!isFetching} style={style}>
      <LinearGradient colors={rim} {...across} style={styles.rim}>
        {onPress ? (
          <DebouncedTouchable aria-busy={isFetching} activeOpacity={1} onPress={onPress} style={face}>
            {content}
          </DebouncedTouchable>
        ) : (
          <View style={face}>{content}</View>
        )}
      </LinearGradient>
    </Shaker>
  );
}

const styles = StyleSheet.create({
  rim: {flexGrow: 1, borderRadius: 28, padding: 1},
  face: {
    flex: 1,
    borderRadius: 28,
    borderTopWidth: 1,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: {position: 'absolute', bottom: -5, width: '100%', height: '120%'},
});

const texts = styleTable({
  label: {
    fontSize: 20,
    lineHeight: 36,
    maxFontSize: 20,
    maxWidth: '100%',
    paddingHorizontal: 20,
    marginBottom: 4,
    textAlign: 'center',
  },
});
