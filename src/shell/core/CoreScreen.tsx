import {View} from 'react-native';
import {later} from '#/components/later';
import {LateLoader} from '#/components/loaders/LateLoader';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useRun} from './run';

/** Only a first launch needs it, with its animation. */
const Consent = later(async () => (await import('./Consent')).Consent, <LateLoader />);

/** The first route. It lies below everything; once the user has agreed the app goes on from here by itself. */
export function CoreScreen() {
  const {getColor} = useApp();
  const langSet = useRun('langSet');
  const isAgreed = useAppSelector(({app}) => app.agreed);
  if (isAgreed) return null;
  return <View style={{flex: 1, backgroundColor: getColor('qvDark')}}>{langSet ? <Consent /> : null}</View>;
}
