/*
 * Puts each reported string in front of the older ones; a repeated one is added again, and no
 * limit cuts the list.
 */
import {action, reducer} from '../core/slice';

export const analyticsUpdateAction = action('ANALYTICS_UPDATE', 'analytics_data')<string>();

const initialState = {
  /** Newest first. */
  events: [] as string[],
};

export const AnalyticsReducer = reducer(initialState, {
  ANALYTICS_UPDATE: ({events}, {analytics_data}: ReturnType<typeof analyticsUpdateAction>) => ({
    events: [analytics_data, ...events],
  }),
});
