/*
 * Shows one of the author's lists, chosen by the type in the route, and narrows it by the search
 * text. A tap opens an entry in the editor, except in the spam list. Removing takes two steps: the
 * list sets the id of the draft in question, which makes the modal visible, and its OK deletes
 * that draft.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {SelvarBasicList} from '#/components/posts/SelvarBasicList';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {draftsIn} from './draftLists';
import {removeDraft} from './ownDrafts';
import {useDrafts} from './useDrafts';

/** The author's drafts, published posts or posts marked as spam: they are searched, opened and deleted. */
export function SelvarDraftsScreen({navigation, route}: ScreenProps<'SelvarDraftsScreen'>) {
  const {getColor, lang} = useApp();
  const {type, headerText} = route.params;
  // Undefined until the drafts are read. The list then gets an empty array and shows that it is
  // fetching, so that it can be told from a list without entries.
  const {drafts} = useDrafts();
  const [searchText, setSearchText] = useState('');
  // Both the draft to be deleted and the switch of the question: null hides it.
  const [draftDeleteId, setDraftDeleteId] = useState<string | null>(null);
  useScreenView({Name: 'Selvar Drafts'});

  const openDraft = ({id, active}: utils.DraftListEntry) => {
    if (type !== 'spam')
      navigation.navigate('PostEditorScreen', {uid: id, editing: true, isPublished: active});
  };
  // The order matters: the id is cleared after removeDraft has ended. If that throws, the last
  // line isn't reached and safeExec in the caller deals with the error.
  const remove = async (id: string) => {
    utils.eventReporter({
      analyticsEvent: 'SelvarPostAction',
      data: {State: 'draft', Action: 'Remove', Language: utils.getLang()},
    });
    await removeDraft(id);
    setDraftDeleteId(null);
  };
  return (
    <ScreenWrapper
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
      style={{flex: 1, backgroundColor: getColor('contentBackground')}}
    >
      <Header text={headerText} onBack={navigation.goBack} />
      <SelvarBasicList
        type="drafts"
        subtype={type}
        data={draftsIn(type, drafts ?? [], searchText)}
        fetching={!drafts}
        onPressItem={openDraft}
        onRemoveItem={({id}) => setDraftDeleteId(id)}
        customHeader={<View style={{height: 8}} />}
      />
      <SearchBar
        autoFocus
        value={searchText}
        tooltip={lang('selvar.searchPosts')}
        onInput={({data}) => setSearchText(data)}
      />
      <QuestionModal
        visible={draftDeleteId !== null}
        text={lang(type === 'published' ? 'selvar.deletePostQ' : 'selvar.deleteDraftQ')}
        // When it can't be deleted, the question stays.
        onOKpress={() => draftDeleteId !== null && void utils.safeExec(() => remove(draftDeleteId))}
        hideModal={() => setDraftDeleteId(null)}
      />
    </ScreenWrapper>
  );
}
