import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {ButtonPair} from '#/components/touch/ButtonPair';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {openLink} from '#/platform/exchange/links';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {updateRequiredAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {wouldInterrupt} from '../core/moment';

/** Lets an earlier prompt go before the next one comes; in milliseconds. */
const PAUSE = 100;

/**
 * Asks for an update of the app. One that the server insists on can't be put off; one that it recommends waits for the
 * consent, for any other dialog and for whoever types, and can be put off until another start request has ended.
 */
export function VersionCheckModal() {
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const update = useAppSelector(({app}) => app.update_required);
  const isStarting = useAppSelector(({app}) => app.init_fetching);
  /** The update that is asked for; its text stays while the prompt fades out. */
  const [asked, setAsked] = useState<typeof update>(false);
  const isBadMoment = useAppSelector(wouldInterrupt) || isStarting;
  const isWaiting = update === 'optional' && asked !== update && isBadMoment;
  useEffect(() => {
    if (isWaiting) return;
    const timer = setTimeout(() => setAsked(update), PAUSE);
    return () => clearTimeout(timer);
  }, [update, isWaiting]);

  const isForced = asked === 'force';
  const kind = isForced ? 'force' : 'desirable';
  const putOff = () => dispatch(updateRequiredAction(false));
  const openStore = async () => {
    if (!isForced) putOff();
    await openLink(await utils.getStoreURL());
  };
  return (
    <ModalWrapper isVisible={Boolean(update) && asked === update && !isStarting} closable={false}>
      <View style={[getStyle(styles.card), AppConstants.shadow]}>
        <QVText role="heading" style={getStyle(styles.title)}>
          {lang(`updateApp.${kind}.title`)}
        </QVText>
        <QVText style={getStyle(styles.text)}>{lang(`updateApp.${kind}.descr`)}</QVText>
        <ButtonPair style={{marginTop: 24}}>
          {isForced ? null : (
            <Button
              shared
              noBackground
              text={lang('updateApp.desirable.later')}
              onPress={putOff}
              textStyle={getStyle(styles.later)}
            />
          )}
          <Button shared text={lang('updateApp.desirable.update')} onPress={() => void openStore()} />
        </ButtonPair>
      </View>
    </ModalWrapper>
  );
}

const styles = styleTable({
  card: {width: '100%', maxWidth: 400, padding: 16, borderRadius: 8, backgroundColor: 'defaultBackground'},
  title: {fontSize: 18, lineHeight: 26, fontFamily: font(600), color: 'dark_white'},
  text: {marginTop: 8, fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  later: {color: 'dark_light'},
});
