import {View} from 'react-native';
import {useCanAsk, useNeeded} from '#/components/coins/useNeeded';
import {Loader} from '#/components/loaders/Loader';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
import {folioCoinsInfoRequestAction} from '#/store/slices/portfolio';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** Stands for the coins of a portfolio while nothing is known of any of them. */
export function MissingCoins({ids}: {ids: number[]}) {
  const {getStyle, lang} = useApp();
  const {isConnected} = useAppSelector(({offline}) => offline);
  // Others ask for these records, too; the newest request counts.
  const isAsked = useAppSelector(({portfolio}) => portfolio.info_fetching);
  const hasFailed = useAppSelector(({portfolio}) => portfolio.info_error);
  // After an answer without them there is nothing left to wait for.
  const {ask, hasAnswered} = useNeeded(folioCoinsInfoRequestAction({currency: 'USD', ids}), useCanAsk());
  if (isConnected && (isAsked || !(hasFailed || hasAnswered)))
    return (
      <View role="progressbar" style={getStyle(styles.area)}>
        <Loader />
      </View>
    );
  return (
    <View style={getStyle(styles.area)}>
      <QVText role="alert" style={getStyle(styles.text)}>
        {lang('error_NETWORK_ERROR')}
      </QVText>
      <Button text={lang('common.tryAgain')} onPress={ask} style={getStyle(styles.button)} />
    </View>
  );
}

const styles = styleTable({
  area: {minHeight: 140, marginHorizontal: 16, gap: 16, alignItems: 'center', justifyContent: 'center'},
  text: {textAlign: 'center', fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light'},
  button: {width: 'auto', minWidth: 128, paddingHorizontal: 16},
});
