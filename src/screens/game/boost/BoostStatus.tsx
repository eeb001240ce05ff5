/*
 * Shows one large multiplier with a floating picture beside it, in one of two forms. Without a
 * penalty it is the sum that boostOf makes of the boosts, in green; with one it is the penalty's
 * value in red, followed by its reason and its end. The caller's flag alone chooses the form, and
 * the penalty entry only fills in the details.
 */
import {Floater} from '#/components/game/Floater';
import {GameText} from '#/components/game/GameText';
import {mirrored} from '#/components/pictures/mirrored';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {FarmingInfo} from '#/types/farming';
import {utils} from '#/utils';
import {boostOf} from '../gameFacts';
import {BoostBlock} from './BoostBlock';
import {Multiplier} from './Multiplier';

type Props = {boosts: Partial<FarmingInfo['boosts']>; isPunished: boolean};

/** What counts at the moment: all boosts together, or the penalty with its reason and end. */
export function BoostStatus({boosts, isPunished}: Props) {
  const {getStyle, lang} = useApp();
  // The entry may be absent, as boosts is partial. The reason is then empty and the time the
  // present second, so that the date below has a number to format.
  const {value, reason = '', timestamp = utils.currentSeconds()} = boosts.penalty ?? {};
  return (
    <BoostBlock
      title={isPunished ? 'farming.boost.penalty' : 'farming.boost.current'}
      outerStyle={styles.block}
      outerElement={
        <Floater style={getStyle(isPunished ? styles.penaltyPicture : styles.picture)}>
          <QvBaseImage
            source={isPunished ? images.farmingPenaltyStatus : images.farmingBoostStatus}
            style={[{width: '100%', height: '100%'}, mirrored()]}
          />
        </Floater>
      }
    >
      <Multiplier
        isLarge
        value={isPunished ? value : boostOf(boosts)}
        color={isPunished ? 'farmingRed' : 'farmingGreen'}
      />
      {isPunished ? (
        <>
          <GameText plain fits numberOfLines={2} style={getStyle(styles.detail)}>
            {`${lang('farming.boost.penalty.reason')} ${reason}`}
          </GameText>
          <GameText fits style={getStyle(styles.detail)}>
            {`${lang('farming.boost.penalty.until')} ${utils.longDate(timestamp)}`}
          </GameText>
        </>
      ) : null}
    </BoostBlock>
  );
}

/**
 * The const assertion keeps 'absolute' and 'none' as literal types; as plain strings they would
 * not fit the style types.
 */
const picture = {position: 'absolute', pointerEvents: 'none'} as const;

/**
 * The pictures hang over the upper edge they are placed from: with a top of -150 and a height of
 * 238, 88 reach below it, and for the penalty 18. The block's zIndex keeps its siblings from
 * covering them.
 */
const styles = styleTable({
  block: {zIndex: 1},
  picture: {...picture, top: -150, end: -40, width: 238, height: 238},
  penaltyPicture: {...picture, top: -130, end: -20, width: 210, height: 148},
  detail: {fontFamily: font(400, true), fontSize: 14, lineHeight: 18, textTransform: 'none'},
});
