/*
 * Shows the picture of a block and, while the block is open, lets the author replace it or make it
 * the cover. A chosen picture is checked for its size first and then put into the block as text,
 * so the picture on the screen follows from the block's value alone. Nothing is kept in the
 * component itself.
 */
import {View} from 'react-native';
import {BlockPicture} from '#/components/posts/blocks/BlockPicture';
import {useMediaHeight} from '#/components/posts/blocks/useMediaHeight';
import {lift} from '#/components/rows/lift';
import {useSpoken} from '#/components/text/useSpoken';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {pickPicture} from '#/platform/exchange/pickPicture';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import type {BlockEditorProps} from './blockEditor';
import {fitsPost} from './fitsPost';

/** A picture of a post. While it is open, a touch chooses another one, and it can be made the post's cover. */
export function PostEditorPicture({block, isOpen, actions}: BlockEditorProps<PostBlockOf<'image'>>) {
  const {getStyle, lang} = useApp();
  const say = useSpoken();
  const height = useMediaHeight();
  // A block without a cover mark counts as not being the cover.
  const {uid, value, cover = false} = block;

  const pick = async () => {
    const labels = {cancel: lang('common.cancel'), done: lang('common.ok')};
    // Calling it off is a failure, too.
    const picture = await pickPicture(labels).catch(() => null);
    // Ends here when the choice was called off, failed or brought no data. The block then keeps
    // the picture it had.
    if (!picture?.data) return;
    // The whole picture goes into the value as a data URI, so it can be shown at once without an
    // upload. One that does not fit leaves the block unchanged, and the author is told why.
    if (fitsPost(picture)) actions.change(uid, {value: `data:image/png;base64,${picture.data}`});
    else utils.informUser({type: 'warning', message: lang('selvar.editor.imageLimit')});
  };
  const style = [getStyle(styles.picture), {height}];
  // Once the server has the picture, it comes from there.
  const picture = <BlockPicture isSteady source={value} />;
  // At rest there is nothing to press in here: the picture is a plain image with a spoken name.
  if (!isOpen)
    return (
      <View role="img" aria-label={say('picture')} style={style}>
        {picture}
      </View>
    );
  // The button lies over the picture. Its strip spans the full width but takes no touches itself,
  // so a touch beside the button still chooses a picture.
  return (
    <View>
      <DebouncedTouchable
        aria-label={say('picture')}
        activeOpacity={1}
        onPress={() => void pick()}
        onLongPress={lift}
        style={style}
      >
        {picture}
      </DebouncedTouchable>
      <View style={getStyle(styles.bottom)}>
        <Button
          text={lang(cover ? 'selvar.editor.unmakeCover' : 'selvar.editor.makeCover')}
          onPress={() => actions.setCover(uid, !cover)}
          style={getStyle(styles.cover)}
        />
      </View>
    </View>
  );
}

/**
 * The height is missing here because it is measured at run time and added where the style is put
 * together.
 */
const styles = styleTable({
  picture: {borderRadius: 8, overflow: 'hidden'},
  bottom: {
    position: 'absolute',
    bottom: 8,
    start: 0,
    end: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  cover: {width: 'auto', minWidth: 194, backgroundColor: 'white'},
});
