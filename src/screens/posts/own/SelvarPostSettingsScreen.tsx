/*
 * Offers the settings card for a new post and, below it, links to the author's lists with their
 * counts. The drafts come from useSyncedDrafts, and a loader takes the place of the links until
 * they are there. The links follow the order of the keys in draftLists.
 */
import {ScrollView, View} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {ArrowBlock} from '#/components/rows/ArrowBlock';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {draftLists, draftsIn, type DraftList} from './draftLists';
import {SelvarPostSettings} from './SelvarPostSettings';
import {useSyncedDrafts} from './useSyncedDrafts';

/** The way into writing: a new post, or one of the author's lists. */
export function SelvarPostSettingsScreen({navigation}: ScreenProps<'SelvarPostSettingsScreen'>) {
  const {getStyle, lang} = useApp();
  const {drafts, isLoading} = useSyncedDrafts();
  useScreenView({Name: 'Selvar Create new post payment settings'});

  // A list without entries gets no link. With three entries the row shows its header followed by
  // "(3)".
  const link = (type: DraftList) => {
    // The list screen filters with the same draftsIn, so the count agrees with what opens.
    const count = draftsIn(type, drafts).length;
    // Travels on as a route parameter, without the count, and becomes the header of the next
    // screen.
    const headerText = lang(draftLists[type]);
    return count ? (
      <ArrowBlock
        key={type}
        text={`${headerText} (${count})`}
        onPress={() => navigation.navigate('SelvarDraftsScreen', {type, headerText})}
        style={getStyle(styles.link)}
        textStyle={getStyle(styles.linkText)}
      />
    ) : null;
  };
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('selvar.editor.settings')} onBack={navigation.goBack} />
      <ScrollView bounces={false} contentContainerStyle={getStyle(styles.page)}>
        <SelvarPostSettings buttonAction={() => navigation.navigate('PostEditorScreen')} />
        {isLoading ? (
          <View style={{height: 60}}>
            <BlockLoader type="block_single" />
          </View>
        ) : (
          (Object.keys(draftLists) as DraftList[]).map(link)
        )}
      </ScrollView>
    </ScreenWrapper>
  );
}

/**
 * The gap of page keeps the rows apart, so link needs side margins alone. Their 16 matches the
 * margin of the settings card above.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  page: {paddingTop: 8, paddingBottom: 16, gap: 8},
  link: {marginHorizontal: 16},
  linkText: {fontSize: 14, lineHeight: 20, fontFamily: font(500)},
});
