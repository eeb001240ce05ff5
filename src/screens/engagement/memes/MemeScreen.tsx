import {useEffect, useEffectEvent, useRef} from 'react';
import {View} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {usePagedList} from '#/store/hooks/usePagedList';
import {useSlidIn} from '#/store/hooks/useSlidIn';
import {memesRequestAction} from '#/store/slices/memes';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {lookAt} from './memeReports';
import {MemeSlider} from './MemeSlider';

/** Memes to swipe through. Those of an earlier visit are shown while the newest ones are on their way. */
export function MemeScreen({navigation}: ScreenProps<'MemeScreen'>) {
  const {getStyle, lang} = useApp();
  const hasSlidIn = useSlidIn();
  const {rows, hasBegun, hasFailed, loading, loadMore, retry} = usePagedList({
    held: ({memes}) => memes.memes_payload,
    ask: page => memesRequestAction({page}),
    begins: hasSlidIn,
  });
  useScreenView({Name: 'Memes'});

  // The store holds advertisements among them, which this screen doesn't show.
  const memes = rows.filter(utils.isMeme);

  const place = useRef(0);
  const goOn = useEffectEvent(() => {
    if (place.current >= memes.length - 2) loadMore();
  });
  // The last but one asks for the next page when it is reached. Nobody reaches it in a list of one or two, or in one that
  // has become shorter meanwhile.
  useEffect(() => {
    if (hasBegun) goOn();
  }, [hasBegun, rows]);

  const rest = (index: number) => {
    place.current = index;
    if (memes[index]) lookAt(memes[index]);
    if (index === memes.length - 2) loadMore();
  };
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('memes.title')} onBack={navigation.goBack} />
      <View style={getStyle(styles.content)}>
        {!hasSlidIn ? null : memes.length ? (
          <MemeSlider memes={memes} onRest={rest} />
        ) : loading ? (
          <BlockLoader type="memes" />
        ) : hasFailed ? (
          <NoInternet onReload={retry} />
        ) : (
          <QVText style={getStyle(styles.none)}>{'No memes today  😢😢😢'}</QVText>
        )}
      </View>
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  content: {flex: 1, justifyContent: 'center', backgroundColor: 'contentBackground'},
  none: {
    fontSize: 16,
    lineHeight: 22,
    fontFamily: font(500),
    color: 'dark_white',
    textAlign: 'center',
  },
});
