/*
 * Draws a header that picks or dismisses all news languages at once, and below it a row for each
 * language. Nothing is stored here: a press hands onPick a function from the stored list to the
 * wanted one, so the caller can apply it to the newest settings instead of to what was drawn. What
 * a choice finally becomes, such as a refused empty one, is decided behind onPick.
 */
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {SelectRow} from '#/components/rows/SelectRow';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {toggled} from './newsSettings';

/** The languages of the news; the app's own one stands first. `onPick` chooses from the stored ones. */
export function LanguageRows({onPick}: {onPick: (choose: (stored: string[]) => string[]) => void}) {
  const {getColor, getStyle, lang} = useApp();
  const own = useAppSelector(state => state.lang.locale);
  const picked = useAppSelector(({app}) => app.notif_params.languages) ?? [];
  const sources = useAppSelector(({app}) => app.init_response_data?.countSources);
  const languages = useAppSelector(selectors.languages);
  // When all are picked the header dismisses down to the app's own language, not to nothing:
  // languagesAfter turns an empty choice down.
  const areAllPicked = picked.length === languages.length;
  // Two passes keep the remaining languages in the order the selector gave them.
  const inOrder = [
    ...languages.filter(({value}) => value === own),
    ...languages.filter(({value}) => value !== own),
  ];
  // A name of the other direction is set apart, or the count would stand at its wrong side.
  const label = ({key, value}: utils.LanguageOption) => {
    // The counts are keyed in lower case, so 'EN' is looked up as 'en'. Before the start-up
    // response has come there are none, and the label is the bare name.
    const count = (sources as Record<string, number> | undefined)?.[value.toLowerCase()];
    // The leading mark sets the direction of the whole label to that of the app; the isolate pair
    // around the name keeps its letters from reordering the bracket and the number.
    const start = utils.isRTL() ? '\u200F' : '\u200E';
    return count ? `${start}\u2068${key}\u2069 (${count} ${lang('news.sourceCount', count)})` : key;
  };
  return (
    <>
      <SeeAllHeader
        inSettings
        headerTextKey="settings.news.languages"
        allTextKey={areAllPicked ? 'news.sources.dismissAll' : 'news.sources.selectAll'}
        headerAction={() => onPick(() => (areAllPicked ? [own] : languages.map(({value}) => value)))}
        style={getStyle(styles.section)}
      />
      <QVText style={getStyle(styles.description)}>{lang('settings.news.languagesDescr')}</QVText>
      {inOrder.map(language => (
        <SelectRow
          key={language.value}
          text={label(language)}
          isPicked={picked.includes(language.value)}
          selectionColor={getColor('qvLight')}
          onPress={() => onPick(stored => toggled(stored, language.value))}
        />
      ))}
    </>
  );
}

const styles = styleTable({
  section: {marginTop: 24},
  description: {
    marginTop: 4,
    marginBottom: 8,
    fontSize: 12,
    lineHeight: 18,
    fontFamily: font(400),
    color: 'medium_light',
  },
});
