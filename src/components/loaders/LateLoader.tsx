import {View} from 'react-native';
import {useHasWaited} from '../useHasWaited';
import {Loader} from './Loader';

const PATIENCE = 400;

/** A spinner in the middle of what mostly comes at once. */
export const LateLoader = () =>
  useHasWaited(PATIENCE) ? (
    <View style={{flex: 1, justifyContent: 'center'}}>
      <Loader />
    </View>
  ) : null;
