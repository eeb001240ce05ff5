import {View} from 'react-native';
import {Loader} from '#/components/loaders/Loader';
import {AlertText} from '#/components/text/AlertText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {folioCoinsInfoRequestAction} from '#/store/slices/portfolio';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  ids: number[];
  /** The other coins of the portfolio are shown. */
  isPart?: boolean;
};

/** Stands for the coins of a portfolio of which nothing is known yet. */
export function MissingCoins({ids, isPart = false}: Props) {
  const {getStyle, lang} = useApp();
  const {isConnected} = useAppSelector(({offline}) => offline);
  // Others ask for these records, too.
  const isAsked = useAppSelector(({portfolio}) => portfolio.info_fetching);
  const hasFailed = useAppSelector(({portfolio}) => portfolio.info_error);
  // After an answer without them there is nothing left to wait for.
  const {ask, hasAnswered} = useNeeded(folioCoinsInfoRequestAction({currency: 'USD', ids}), useCanAsk());
  if (isConnected && (isAsked || !(hasFailed || hasAnswered)))
    return (
      <View style={getStyle(styles.area)}>
        <Loader />
      </View>
    );
  // The market may have dropped a coin.
  if (isPart && hasAnswered) return null;
  return (
    <View style={getStyle(styles.area)}>
      <AlertText style={getStyle(styles.text)}>{lang('error_NETWORK_ERROR')}</AlertText>
      <Button text={lang('common.tryAgain')} onPress={ask} style={getStyle(styles.button)} />
    </View>
  );
}

const styles = styleTable({
  area: {minHeight: 140, marginHorizontal: 16, gap: 16, alignItems: 'center', justifyContent: 'center'},
  text: {textAlign: 'center', fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light'},
  button: {width: 'auto', minWidth: 128, paddingHorizontal: 16},
});
