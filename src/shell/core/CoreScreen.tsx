import {View} from 'react-native';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
import {later} from '#/components/later';
import {useRun} from './run';

/** Only a first launch needs it, with its animation. */
const Consent = later(async () => (await import('./Consent')).Consent);

/** The first route. It lies below everything; once the user has agreed the app goes on from here by itself. */
export function CoreScreen() {
  const {getColor} = useApp();
  const {langSet} = useRun();
  const isAgreed = useAppSelector(({app}) => app.agreed);
  if (isAgreed) return null;
  return <View style={{flex: 1, backgroundColor: getColor('qvDark')}}>{langSet ? <Consent /> : null}</View>;
}
