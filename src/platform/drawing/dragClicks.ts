import type {View} from 'react-native';

/** Keeps a drag by mouse from also pressing what it began on. Phones see to this themselves. */
export function stopClicksOfDrags(_view: View | null) {}
