/*
 * Shows fields of work as a list to pick from, in a variant chosen by `type`: "main" and
 * "secondary" have explanations around the list, "selvar" has a search bar below it. Picks start
 * from the route's params and live in local state, where `toggle` changes them under the limit of
 * the type. The opener learns of them only at the end: `callback` gets the picks when the screen
 * is about to be removed, and `unmountCallback` gets their number when it unmounts.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {FlatList, View} from 'react-native';
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NoResults} from '#/components/loaders/NoResults';
import {SelvarBasicListItem} from '#/components/posts/SelvarBasicListItem';
import {SelectRow} from '#/components/rows/SelectRow';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {Specialization} from '#/types/init';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {limits, rowsOf, toggle, type SpecRow} from './specPicks';

/**
 * One shared array, so that the fallback is the same object in every render; a literal `[]` in the
 * component would be a new one each time.
 */
const none: Specialization[] = [];
const titles = {main: 'user.spec.main', secondary: 'user.spec.secondary', selvar: 'user.spec'} as const;
/**
 * There is no entry for "selvar", so the header of the list must test for that type before it
 * looks here.
 */
const descriptions = {main: 'user.spec.descr', secondary: 'user.spec.descr.secondary'} as const;

/** Picks fields of work; the opener gets them when the screen is left. */
export function UserSpecScreen({route: {params}, navigation}: ScreenProps<'UserSpecScreen'>) {
  const {type, callback, unmountCallback} = params;
  const {getColor, getStyle, lang} = useApp();
  const specializations = useAppSelector(({app}) => app.init_response_data?.specializations) ?? none;
  const locale = useAppSelector(state => state.lang.locale);
  const [search, setSearch] = useState('');
  // The params only give the first value. Picks that the opener changes in them later don't reach
  // this state.
  const [picked, setPicked] = useState(params.picked ?? []);
  const rows = rowsOf(specializations, locale, search);

  // While it still slides away, or something else opens, its opener already knows the picks.
  const handBack = useEffectEvent(() => callback(type, picked));
  // The listener is added once per `navigation`, yet `handBack` is an effect event and reads the
  // newest `picked`; a plain closure would hand over the picks of the first render. `addListener`
  // returns the function that removes it, which the effect passes on as its cleanup.
  useEffect(() => navigation.addListener('beforeRemove', () => handBack()), [navigation]);
  const leave = useEffectEvent(() =>
    unmountCallback?.({Option: 'Specialization', Value: utils.amountWord(picked.length)}),
  );
  // The work is in the cleanup, so it runs on unmounting. The empty dependency list keeps it from
  // running after each pick, and `leave` still counts the latest picks.
  useEffect(() => () => void leave(), []);

  const hasNone = !specializations.length;
  // Without any fields of work there is nothing to choose, so the screen goes back by itself, also
  // when the list becomes empty while it is open.
  useEffect(() => {
    if (hasNone) navigation.goBack();
  }, [hasNone, navigation]);

  // The updater form gives `toggle` the newest picks, so two quick taps both count even when no
  // render lies between them.
  const pick = ({id}: SpecRow) => setPicked(held => toggle(held, id, limits[type]));
  const info = (text: string) => (
    <View style={getStyle(styles.info)}>
      <QVText style={getStyle(styles.infoText)}>{text}</QVText>
    </View>
  );
  // Shown below the list for the main and secondary fields; its link opens the feedback form.
  const approval = (
    <View style={getStyle(styles.info)}>
      <QVText style={getStyle(styles.infoText)}>{lang('user.spec.approval')}</QVText>
      <DebouncedTouchable
        role="link"
        hitSlop={8}
        onPress={() => navigation.navigate('FeedbackScreen', {theme: 1, type: 'feedback'})}
      >
        <QVText style={getStyle(styles.link)}>{lang('user.emailChangeGoTo')}</QVText>
      </DebouncedTouchable>
    </View>
  );
  // "No results" needs a search text: an empty list without one still renders as a list.
  // `extraData` names the picks because the rows themselves don't tell that a pick has changed.
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang(titles[type])} onBack={navigation.goBack} />
      {search && !rows.length ? (
        <NoResults />
      ) : (
        <FlatList
          data={rows}
          bounces={false}
          keyboardShouldPersistTaps="handled"
          keyExtractor={({id}) => String(id)}
          extraData={picked}
          renderItem={({item}) =>
            type === 'selvar' ? (
              <SelvarBasicListItem
                type="plain"
                item={item}
                isPicked={picked.includes(item.id)}
                onPress={pick}
              />
            ) : (
              <SelectRow
                text={item.text}
                searchString={search}
                isPicked={picked.includes(item.id)}
                onPress={() => pick(item)}
                textStyle={{color: getColor('dark_light')}}
              />
            )
          }
          ListHeaderComponent={type === 'selvar' ? null : info(lang(descriptions[type]))}
          ListFooterComponent={type === 'selvar' ? null : approval}
          contentContainerStyle={getStyle(type === 'selvar' ? styles.aboveSearch : styles.content)}
        />
      )}
      {type === 'selvar' ? (
        <SearchBar
          value={search}
          tooltip={lang('user.spec.search')}
          onInput={({data}) => setSearch(data)}
          autoFocus={false}
        />
      ) : null}
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  content: {paddingHorizontal: 16, paddingBottom: 24},
  aboveSearch: {paddingTop: 16, paddingBottom: 84},
  info: {marginVertical: 12, padding: 12, gap: 8, borderRadius: 8, backgroundColor: 'qvMedium'},
  infoText: {fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'white'},
  link: {fontSize: 12, lineHeight: 18, fontFamily: font(600), color: 'qvYellow'},
});
