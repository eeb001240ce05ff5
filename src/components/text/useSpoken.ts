import {useAppSelector} from '#/store/hooks/useAppSelector';
import {spokenText, type SpokenKey} from '#/translations/spoken';

/** Gives the label of an icon for screen readers. */
export function useSpoken() {
  const locale = useAppSelector(({lang}) => lang.locale);
  return (key: SpokenKey) => spokenText(key, locale);
}
