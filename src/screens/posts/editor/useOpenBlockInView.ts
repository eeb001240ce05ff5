import {useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref} from 'react';
import type {ScrollView, View} from 'react-native';
import {useSeenPart} from '#/components/layout/useSeenPart';
import {useAppSelector} from '#/store/hooks/useAppSelector';

export type BlockListHandle = {
  /** To the block that has just been added, which is open. */
  scrollToBottom: () => void;
  /** To the post's cover. */
  scrollToTop: () => void;
};

/** The keyboard has made its room after this time, and a new block has got its height; in milliseconds. */
const SETTLING = 500;
/** Under the written line the page fades out. */
const FADE = 16;
/** A block that reaches further down has grown by more than a line: its author may be writing further up. */
const LINE = 64;

/** Scrolls the page of blocks so that its author sees what is written: over the keyboard, and while a text grows. */
export function useOpenBlockInView(openUid: string | null, ref?: Ref<BlockListHandle>) {
  const hasKeyboard = useAppSelector(({keyboard}) => keyboard.keyboard_visible);
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const openRow = useRef<View>(null);
  const {seen, ...following} = useSeenPart();
  const isJustOpened = useRef(false);
  /** Until then the page follows its end. */
  const followsUntil = useRef(0);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);

  const scrollTo = (y: number) => page.current?.scrollTo({y, animated: true});
  const scrollToEnd = () => page.current?.scrollToEnd({animated: true});
  const showOpenBlock = () =>
    openRow.current?.measureLayout(content.current!, (_x, y, _width, height) => {
      const room = seen.current.height;
      if (height <= room) scrollTo(y);
      // The caret begins at the end. Later it stands where the text was tapped, which the author sees already.
      else if (isJustOpened.current) scrollTo(y + height + FADE - room);
      isJustOpened.current = false;
    });

  useEffect(() => {
    isJustOpened.current = openUid !== null;
  }, [openUid]);
  const makeRoom = useEffectEvent(showOpenBlock);
  useEffect(() => {
    if (!hasKeyboard) return;
    const timer = setTimeout(() => makeRoom(), SETTLING);
    return () => clearTimeout(timer);
  }, [hasKeyboard]);
  useEffect(() => () => clearTimeout(settling.current), []);

  useImperativeHandle(ref, () => ({
    scrollToBottom() {
      followsUntil.current = Date.now() + SETTLING;
      scrollToEnd();
      // Over a keyboard that was already open, the space at the end alone fills the page.
      clearTimeout(settling.current);
      settling.current = setTimeout(showOpenBlock, SETTLING);
    },
    scrollToTop: () => scrollTo(0),
  }));

  const showLastLine = () =>
    openRow.current?.measureLayout(content.current!, (_x, y, _width, height) => {
      const {top, height: room} = seen.current;
      const hidden = y + height + FADE - top - room;
      if (hidden > 0 && hidden < LINE) scrollTo(top + hidden);
    });

  return {
    content,
    openRow,
    page,
    pageProps: {
      scrollEventThrottle: 16,
      ...following,
      onContentSizeChange() {
        if (Date.now() < followsUntil.current) scrollToEnd();
        else showLastLine();
      },
    },
  };
}
