/*
 * Shows a bottom sheet with the actions for the post being written: editing its settings and
 * deleting it. A single view state decides what is drawn, and the settings and the deletion
 * question both lead back to the list of actions. What a confirmation does is left to the owner,
 * which also has to close the modal, since nothing here hides it after the settings or the
 * deletion are confirmed.
 */
import {useState} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {ModalPull} from '#/components/frames/ModalPull';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font, type ThemeKey} from '#/theme/theme';
import {utils} from '#/utils';
import {SelvarPostSettings} from '../own/SelvarPostSettings';

type Props = {
  canEditPost: boolean;
  /**
   * Chooses between the wording for a post and that for a draft; the steps are the same for both.
   */
  isPublished: boolean;
  /** The settings were confirmed. */
  buttonAction: () => void;
  /**
   * Runs after the question was answered with OK, for a published post as well as for a draft.
   */
  deleteDraft: () => void;
  hideModal: () => void;
  /**
   * Narrower than what the editor screen passes: its function takes more actions, and "Edit" is
   * the one sent from here.
   */
  sendPostActionAnalytics: (action: 'Edit') => void;
};

/** What else can be done with the post that is being written. */
export function SelvarPostSettingsModal({
  canEditPost,
  isPublished,
  buttonAction,
  deleteDraft,
  hideModal,
  sendPostActionAnalytics,
}: Props) {
  const {getStyle, lang} = useApp();
  const {height} = useWindowDimensions();
  // Starts at the actions whenever the modal is mounted, so a sheet that was closed in the
  // settings opens at the list again.
  const [view, setView] = useState<'actions' | 'settings' | 'question'>('actions');

  // The question replaces the sheet instead of lying over it. This return has to stay below the
  // hooks, because React needs the same hooks in each render. Cancelling goes back to the actions
  // and leaves the modal open.
  if (view === 'question')
    return (
      <QuestionModal
        visible
        text={lang(isPublished ? 'selvar.deletePostQ' : 'selvar.deleteDraftQ')}
        onOKpress={deleteDraft}
        hideModal={() => setView('actions')}
      />
    );

  const openSettings = () => {
    // Opening the settings is already reported as an edit, whether or not they are confirmed
    // later.
    setView('settings');
    sendPostActionAnalytics('Edit');
  };
  // On a window 800 high the sheet grows to 640 at most. A bottom inset of 30 adds 20 to the
  // padding, 44 in all.
  const limits = {maxHeight: height * 0.8, paddingBottom: 24 + utils.getBottomInset() / 1.5};
  return (
    <BottomSheet hideModal={hideModal}>
      <View style={[getStyle(styles.sheet), AppConstants.shadow, limits]}>
        {view === 'settings' ? (
          <>
            <ModalPull text={lang('selvar.editor.editSettings')} onBack={() => setView('actions')} />
            <SelvarPostSettings modal buttonAction={buttonAction} />
          </>
        ) : (
          <>
            <ModalPull text={lang('selvar.editor.actions')} />
            <View style={getStyle(styles.actions)}>
              <ActionRow
                icon="edit_square"
                color="dark_white"
                text={lang('selvar.editor.editSettings')}
                disabled={!canEditPost}
                onPress={openSettings}
              />
              <ActionRow
                icon="trash_circled"
                color="qvRed"
                text={lang(isPublished ? 'selvar.editor.deletePost' : 'selvar.editor.deleteDraft')}
                onPress={() => setView('question')}
              />
            </View>
          </>
        )}
      </View>
    </BottomSheet>
  );
}

type RowProps = {icon: IconName; color: ThemeKey; text: string; disabled?: boolean; onPress: () => void};

/**
 * A disabled row stays visible at half opacity. Deletion passes no flag, so it remains possible
 * when the post can't be edited.
 */
function ActionRow({icon, color, text, disabled = false, onPress}: RowProps) {
  const {getColor, getStyle} = useApp();
  return (
    <DebouncedTouchable
      debounce={0}
      hitSlop={12}
      disabled={disabled}
      onPress={onPress}
      style={[getStyle(styles.row), disabled && {opacity: 0.5}]}
    >
      <Icon name={icon} size={20} color={getColor(color)} />
      <QVText numberOfLines={2} style={[getStyle(styles.text), {color: getColor(color)}]}>
        {text}
      </QVText>
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  sheet: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'defaultBackground',
  },
  actions: {marginTop: 24, marginHorizontal: 24, gap: 24},
  row: {flexDirection: 'row', alignItems: 'center', gap: 16},
  text: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(500)},
});
