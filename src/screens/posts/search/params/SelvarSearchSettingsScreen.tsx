/*
 * Edits a draft of the search parameters, which is copied from the store when the screen mounts
 * and kept in local state. The groups shown depend on the tab in the route; a press on one opens a
 * picker screen or the sheet, and their results are merged back into the draft. Closing a chip
 * merges into it too. The store learns of these changes only through Apply, which dispatches the
 * draft and goes back, so leaving by the header drops them.
 */
import {StackActions} from '@react-navigation/native';
import {useState} from 'react';
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {FloatingButtons} from '#/components/layout/FloatingButtons';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {selvarSetSearchParams} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {ScreenProps} from '#/types/navigation';
import type {SelvarSearchParams, SubscriptionType} from '#/types/selvar';
import {utils} from '#/utils';
import {chipsOf, groupsOf, groupTitles, reportsOf, type GroupType, type SheetType} from './searchParams';
import {SelvarSearchGroup} from './SelvarSearchGroup';
import {SelvarSearchparamsModal} from './SelvarSearchparamsModal';

const report = (analyticsEvent: string, data: Record<string, string>) =>
  utils.eventReporter({analyticsEvent, data: {Language: utils.getLang(), ...data}});
const reportOption = (choice: {Option: string; Value: string}) => report('AdvancedSearchOption', choice);

/** Narrows the search of posts or of authors. What is chosen holds once it is applied. */
export function SelvarSearchSettingsScreen({navigation, route}: ScreenProps<'SelvarSearchSettingsScreen'>) {
  const {getColor, lang} = useApp();
  const dispatch = useAppDispatch();
  // The store is read once, without a subscription: a later change of the stored parameters
  // neither redraws this screen nor overwrites the draft.
  const [params, setParams] = useState<SelvarSearchParams>(() => store.getState().selvar.search_params);
  const [sheet, setSheet] = useState<SheetType | null>(null);
  // Drawn anew with them: they name the fields of work.
  const specIds = params.specs;
  // The selector returns one joined string because strings are compared by value, while a new
  // array would count as a change at each store update. An id without a name gives an empty part
  // and so keeps its place: ids [1, 9, 2] with 9 unknown give "Trading\n\nAnalysis", which splits
  // into three parts again.
  const specNames = useAppSelector(state =>
    specIds.map(id => selectors.specNames(state, [id])[0] ?? '').join('\n'),
  ).split('\n');
  useScreenView({Name: 'Selvar Advanced Search'});

  const merge = (change: Partial<SelvarSearchParams>) => setParams(now => ({...now, ...change}));
  const pickThings = (type: SubscriptionType) =>
    // The search itself lies below.
    navigation.dispatch(
      StackActions.push('SelvarSearchScreen', {
        type,
        picked: params[type].map(({id}) => id),
        // The picker keeps this callback while it is open, so the list is taken from the current
        // state and not from the `params` of the render that opened it. Otherwise a second pick
        // would undo the first.
        pickerCallback: (_: SubscriptionType, thing: {id: number}) =>
          setParams(now => ({...now, [type]: utils.addOrUpdateObj(thing, now[type])})),
        unmountCallback: reportOption,
      }),
    );
  const pickSpecs = () =>
    navigation.navigate('UserSpecScreen', {
      type: 'selvar',
      picked: params.specs,
      callback: (_, specs) => merge({specs}),
      unmountCallback: reportOption,
    });
  const change: Record<GroupType, () => void> = {
    authors: () => pickThings('authors'),
    hashtags: () => pickThings('hashtags'),
    specs: pickSpecs,
    post_types: () => setSheet('post_types'),
    params: () => setSheet('params'),
  };
  // Serves both ways of closing: hiding passes nothing and leaves the draft alone, yet is reported
  // as well. `params` and `sheet` still hold the values of this render after the setters, so the
  // applied part is spread over `params` for the report, and `sheet` still tells which one was
  // open.
  const closeSheet = (applied: Partial<SelvarSearchParams> = {}) => {
    merge(applied);
    setSheet(null);
    if (sheet) reportsOf(sheet, {...params, ...applied}).forEach(reportOption);
  };

  const apply = () => {
    report('AdvancedSearchAction', {Action: 'Apply'});
    dispatch(selvarSetSearchParams(params));
    navigation.goBack();
  };
  // Unlike the other changes this one reaches the store at once, and the screen stays open with
  // the default parameters.
  const clear = () => {
    setParams(AppConstants.selvarSearchParams);
    report('AdvancedSearchAction', {Action: 'Clear'});
    dispatch(selvarSetSearchParams(AppConstants.selvarSearchParams));
  };
  // Names are found by position, so `specIds` and `specNames` must come from the same render. An
  // empty or absent name makes `chipsOf` leave the field out.
  const texts = {lang, specName: (id: number) => specNames[specIds.indexOf(id)]};
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text={lang('selvar.search.advanced')} onClose={navigation.goBack} />
      <ScrollView bounces={false} contentContainerStyle={{padding: 16, paddingBottom: 80, gap: 8}}>
        {groupsOf(route.params.type).map(type => (
          <SelvarSearchGroup
            key={type}
            text={lang(groupTitles[type])}
            selected={chipsOf(type, params, texts)}
            onPress={change[type]}
            onMergeParams={merge}
          />
        ))}
      </ScrollView>
      <FloatingButtons>
        <Button shared noBackground text={lang('common.clear')} onPress={clear} />
        <Button shared text={lang('common.apply')} onPress={apply} />
      </FloatingButtons>
      {sheet ? (
        <SelvarSearchparamsModal
          type={sheet}
          searchParams={params}
          onApply={closeSheet}
          hideModal={() => closeSheet()}
        />
      ) : null}
    </ScreenWrapper>
  );
}
