import {useWindowDimensions} from 'react-native';

/** Pictures and videos are equally high, so that nothing moves when they come. */
export const useMediaHeight = () => Math.ceil(useWindowDimensions().width / 1.5);
