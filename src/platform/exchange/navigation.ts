import {createNavigationContainerRef} from '@react-navigation/native';
import type {RouteParams} from '#/types/navigation';

/** Opens routes from code that is no screen. */
export const navigationRef = createNavigationContainerRef<RouteParams>();
