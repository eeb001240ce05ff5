/** The window and its insets as the app begins; without them nothing is drawn before they are measured. */
export {initialWindowMetrics as firstMetrics} from 'react-native-safe-area-context';
