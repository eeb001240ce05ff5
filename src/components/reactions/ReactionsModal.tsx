import {useState} from 'react';
import {View} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {useGlobalModal, type GlobalModalProps} from '#/components/globalModal';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {NewsInfoRow} from '#/components/news/article/NewsInfoRow';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';
import {ReactionChoice, type Reacted} from './ReactionChoice';
import {SuggestSignIn} from './SuggestSignIn';

type Asked = {
  isVisible?: boolean;
  newsData?: Reacted & Partial<NewsItem>;
  fromScreen?: string;
  selvar?: boolean;
};

/** The choice of reactions that a hold on any reaction button opens. */
export function ReactionsModal({onRef}: GlobalModalProps) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const isGuest = useAppSelector(({user}) => !Object.keys(user.auth_payload).length);
  const [{isVisible = false, newsData, fromScreen, selvar = false}, setAsked] = useState<Asked>({});

  useGlobalModal({onRef}, 'react', {
    // A request without a target keeps the one that was shown last.
    setVisible: value => {
      const {selvar: isPost, isVisible: opens, ...rest} = value as Asked;
      setAsked(before => ({...before, ...rest, selvar: Boolean(isPost), isVisible: Boolean(opens)}));
    },
  });
  const close = () => setAsked(before => ({...before, isVisible: false}));

  return (
    <ModalWrapper isVisible={isVisible && newsData !== undefined} onBackdropPress={close}>
      <ShadowContainer style={getStyle(styles.card)} onStartShouldSetResponder={() => true}>
        {isGuest ? (
          <>
            <View style={getStyle(styles.head)}>
              <DebouncedTouchable role="button" aria-label={say('close')} hitSlop={15} onPress={close}>
                <Icon name="close" size={14} color={getColor('defaultIcon')} />
              </DebouncedTouchable>
            </View>
            <SuggestSignIn row description={lang('reaction.signin')} addAction={close} />
          </>
        ) : (
          <>
            <QVText role="heading" style={getStyle(styles.title)}>
              {lang(selvar ? 'selvar.postReaction' : 'reaction.yours')}
            </QVText>
            {newsData?.title && !selvar ? <NewsInfoRow newsData={newsData} style={{width: '100%'}} /> : null}
            {newsData ? (
              <ReactionChoice newsData={newsData} selvar={selvar} fromScreen={fromScreen} onChosen={close} />
            ) : null}
          </>
        )}
      </ShadowContainer>
    </ModalWrapper>
  );
}

const styles = styleTable({
  card: {
    width: '100%',
    padding: 16,
    gap: 16,
    borderRadius: 16,
    alignItems: 'center',
    backgroundColor: 'defaultBackground',
  },
  head: {width: '100%', alignItems: 'flex-end'},
  title: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white', textAlign: 'center'},
});
