/*
 * Joins the parts of the post editor: the blocks, the bar of block types, the publish buttons, the
 * tag suggestions and two modals. The keeper holds the post, and the block actions work through
 * it, so the screen itself has state just for the modals and for a publication under way. The
 * blocks are drawn once the post is read. Both publish buttons lead to the publish modal, whose
 * answer is a time that goes to the keeper.
 */
import {useRef, useState} from 'react';
import {View} from 'react-native';
import {closeScreen} from '#/components/closeScreen';
import {Header} from '#/components/header/Header';
import {ifSignedIn} from '#/components/ifSignedIn';
import {FadeLine} from '#/components/layout/FadeLine';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {Button} from '#/components/touch/Button';
import {ButtonPair} from '#/components/touch/ButtonPair';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {PostEditorMain} from './PostEditorMain';
import {PostEditorOptions} from './PostEditorOptions';
import {PostEditorSuggestions} from './PostEditorSuggestions';
import {SampleButton} from './SampleButton';
import {SelvarPostSettingsModal} from './SelvarPostSettingsModal';
import {SelvarPublishModal} from './SelvarPublishModal';
import {useBlocks} from './useBlocks';
import type {BlockListHandle} from './useOpenBlockInView';
import {useWrittenPost} from './useWrittenPost';

type Props = ScreenProps<'PostEditorScreen'>;

/**
 * These strings are sent to analytics as they stand, so a change of spelling here would split the
 * counts of an action.
 */
type PostAction = 'Publish' | 'Sheduled publish' | 'Remove' | 'Edit';

/** An author writes a post. */
export function PostEditorScreen({route, navigation}: Props) {
  const {uid, editing = false, isPublished: wasPublished} = route.params ?? {};
  const {getStyle, lang} = useApp();
  // The post is what gets drawn. The keeper is for acting on it, and its get() is asked for the
  // current post where a render may be out of date.
  const {keeper, post, isRead} = useWrittenPost({uid, isPublished: wasPublished});
  // Shared by two: the block list fills this handle, and the block actions use it.
  const list = useRef<BlockListHandle>(null);
  const {opened, typing, actions, add} = useBlocks(keeper, list);
  // Null keeps the publish modal closed, 1 opens it at the choice of a time, 2 at the question.
  // The schedule button opens it at 2 if the post has come out since the last render.
  const [publishStep, setPublishStep] = useState<1 | 2 | null>(null);
  const [isPublishing, setPublishing] = useState(false);
  const [isSheetOpen, setSheetOpen] = useState(false);
  // Looked up anew in the current blocks by uid, so the type is up to date, and an opened block
  // that has been removed counts as none.
  const open = post.blocks.find(({uid: block}) => block === opened?.uid);
  useScreenView({Name: 'Selvar Post Editor'});

  // Two different states: this one follows the active flag and decides the wording of the deletion
  // and the reported state, while isOut decides how the publish buttons and the publish modal
  // behave.
  const isPublished = Boolean(post.active);
  const isOut = utils.isOut(post);
  const canEdit = utils.canEditPost(post);

  const report = (Action: PostAction) =>
    utils.eventReporter({
      analyticsEvent: 'SelvarPostAction',
      data: {Action, Language: utils.getLang(), State: isPublished ? 'published' : 'draft'},
    });

  // Takes unix seconds. A time equal to the present one still counts as publishing now: at 1000, a
  // time of 1000 is reported as "Publish" and 1001 as scheduled.
  async function publish(time: number) {
    setPublishStep(null);
    report(time <= utils.currentSeconds() ? 'Publish' : 'Sheduled publish');
    // Both publish buttons are disabled from here until the keeper answers, so a second press
    // can't send the post again.
    setPublishing(true);
    const isDone = await keeper.publish(time);
    setPublishing(false);
    // After a failure the author stays in the editor with the post, and the buttons work again.
    if (!isDone) return;
    utils.informUser({type: 'success', message: utils.translate('selvar.postSendSuccess')});
    // The author may have gone to another screen during the wait, and going back would then close
    // that one.
    if (navigation.isFocused()) navigation.goBack();
  }

  // The screen closes without waiting for the keeper, so the result of the removal isn't seen
  // here.
  function remove() {
    setSheetOpen(false);
    report('Remove');
    void keeper.remove();
    closeScreen(navigation);
  }

  // Closes the sheet and reports. The reported settings are constants and aren't read from the
  // post.
  function confirmSettings() {
    setSheetOpen(false);
    utils.eventReporter({
      analyticsEvent: 'SelvarPostSettings',
      data: {
        Type: 'Free',
        Language: utils.getLang(),
        AllowDonations: true,
        SubscribersRank: 'none',
        Screen: 'Selvar Post Editor',
      },
    });
  }

  return (
    <ScreenWrapper behavior="height" keyboardVerticalOffset={0} style={getStyle(styles.screen)}>
      <Header
        text={lang(editing ? 'selvar.editor.editedPost' : 'selvar.editor.new')}
        onBack={navigation.goBack}
        onDots={() => setSheetOpen(true)}
      />
      <View style={{flex: 1}}>
        {isRead ? (
          <PostEditorMain
            ref={list}
            blocks={post.blocks}
            openUid={open?.uid ?? null}
            actions={actions}
            header={utils.isDebug() ? <SampleButton disabled={!canEdit} keeper={keeper} /> : undefined}
          />
        ) : null}
        <View style={getStyle(styles.bar)}>
          <FadeLine style={getStyle(styles.fade)} />
          <PostEditorOptions
            hasTitle={post.blocks.some(({type}) => type === 'title')}
            activeItemType={open?.type ?? null}
            onPressOption={add}
          />
          <View
            style={{paddingHorizontal: 16}}
            onStartShouldSetResponderCapture={() => {
              // The capture phase runs before a button gets the touch, so the open block is put to
              // rest first.
              actions.rest();
              // Returning true would claim the touch, and the buttons would never be pressed.
              return false;
            }}
          >
            <ButtonPair>
              <Button
                shared
                noBackground
                text={lang('selvar.editor.schedule')}
                disabled={isOut || isPublishing}
                // Its time may have passed since the button was drawn.
                onPress={() => ifSignedIn(() => setPublishStep(utils.isOut(keeper.get()) ? 2 : 1))}
              />
              <Button
                shared
                text={lang(isOut ? 'common.save' : 'selvar.editor.publishNow')}
                disabled={!canEdit || isPublishing}
                onPress={() => ifSignedIn(() => setPublishStep(2))}
              />
            </ButtonPair>
          </View>
        </View>
        <PostEditorSuggestions typing={typing} onClose={() => actions.suggest(null)} />
      </View>
      {publishStep ? (
        <SelvarPublishModal
          step={publishStep}
          isPublished={isOut}
          onPublish={publish}
          hideModal={() => setPublishStep(null)}
        />
      ) : null}
      {isSheetOpen ? (
        <SelvarPostSettingsModal
          canEditPost={canEdit}
          isPublished={isPublished}
          buttonAction={confirmSettings}
          deleteDraft={remove}
          hideModal={() => setSheetOpen(false)}
          sendPostActionAnalytics={report}
        />
      ) : null}
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  fade: {position: 'absolute', top: 0, transform: [{rotate: '180deg'}]},
  bar: {
    minHeight: 130,
    paddingBottom: 16,
    gap: 16,
    backgroundColor: 'contentBackground',
  },
});
