/*
 * Shows headers with many sets of buttons, then switches, boxes, radios and avatars. The headers
 * and choices run on local state, while signing in and blocking go through the store, which
 * components elsewhere on the page can read as well. User 7 links these two: the sign-in uses that
 * id, and so do the second avatar and the blacklist.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {Checkbox} from '#/components/controls/Checkbox';
import {CustomSwitch} from '#/components/controls/CustomSwitch';
import {Radio} from '#/components/controls/Radio';
import {Header} from '#/components/header/Header';
import {UserAvatar} from '#/components/people/UserAvatar';
import {Button} from '#/components/touch/Button';
import {useAppDispatch} from '#/store/hooks/useAppSelector';
import {userReducerSetParam} from '#/store/slices/user';
import {Named, Section} from './Section';

/** A face and a coin that need no network. */
const picture = (ground: string, shape: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"><path fill="${ground}" d="M0 0h10v10H0z"/><path fill="${shape}" d="M5 2a2 2 0 0 1 0 4 2 2 0 0 1 0-4M1 10a4 4 0 0 1 8 0z"/></svg>`)}`;
/**
 * The colours pass through encodeURIComponent inside picture. Left bare, the # of a colour would
 * begin a fragment and cut the data URI short: #0075FF has to become %230075FF.
 */
const face = picture('#0075FF', '#FFE600');
const coin = picture('#EB8F00', '#FFFFFF');

function Headers() {
  // One count for all the headers, shown in the heading, so that any press can be seen to arrive.
  const [count, setCount] = useState(0);
  const dispatch = useAppDispatch();
  const press = () => setCount(count + 1);
  // Changes the user in the store, which shows how the header with userProfile looks before and
  // after a sign-in.
  const signIn = () =>
    dispatch(userReducerSetParam({key: 'auth_payload', value: {id: 7, nickname: 'Ann', image: face}}));
  // Each header tries another set of props, such as a title of two lines, a count of 1250
  // comments, a disabled button or a look that ignores the dark theme.
  return (
    <Section title={`Headers, pressed ${count}`}>
      <View style={{alignSelf: 'stretch', marginHorizontal: -16, gap: 4, flexGrow: 1}}>
        <Header
          text="News"
          isRoot
          dynamicHeader
          headerCentered={false}
          style={{paddingStart: 16}}
          onSmiley={press}
          onSearch={press}
          onBells={press}
          hasNotifs
          onSettings={press}
          onSource={press}
          hasPickedSources={false}
        />
        <Header
          text="Selvar"
          isRoot
          headerCentered={false}
          userProfile
          onBack={press}
          advSearch={press}
          hasSelvarSearchParams
          onPlus={press}
        />
        <Header text="A long title that needs both of its lines to be read" onBack={press} onClose={press} />
        <Header
          onBack={press}
          onReaction={press}
          onSimilar={press}
          relatedCount={3}
          onComments={press}
          commentCount={1250}
          onDots={press}
        />
        <Header
          text="Portfolio"
          onFolioPress={press}
          onAddCoin={press}
          disableAddCoin
          onAddFolio={press}
          coinRipple
        />
        <Header
          text="Always light"
          noDarkMode
          onBack={press}
          onPinPress={press}
          isPinned
          onTrashPress={press}
        />
        <Header text="Author" onBack={press} onLogout={press} onAuthors={press} onBlock={press} />
      </View>
      <Button text="Sign in" onPress={signIn} />
    </Section>
  );
}

function Choices() {
  // Shared by the first switch and the three boxes, so they turn together, and the disabled box
  // can be seen both checked and unchecked.
  const [isOn, setOn] = useState(true);
  // The index of the chosen radio. Exactly one of the two is checked, as each compares its own
  // index with this.
  const [choice, setChoice] = useState(0);
  // The boxes call this without using a value, while the switch hands its new state straight to
  // setOn.
  const toggle = () => setOn(!isOn);
  // The switch named "refused" has isOn fixed at false and no handler, so no press is ever
  // accepted by its owner. The last radio is checked and disabled for good.
  return (
    <Section title="Switches, boxes and radios">
      <Named name="switch">
        <CustomSwitch aria-label="Switch" isOn={isOn} onSwitch={setOn} />
      </Named>
      <Named name="refused">
        <CustomSwitch aria-label="Refused" syncSwitcherState isOn={false} />
      </Named>
      <Named name="disabled">
        <CustomSwitch aria-label="Disabled" disabled isOn />
      </Named>
      <Named name="box">
        <Checkbox aria-label="Box" checked={isOn} onCheck={toggle} />
      </Named>
      <Named name="disabled">
        <Checkbox aria-label="Disabled box" checked={isOn} disabled onCheck={toggle} />
      </Named>
      <Named name="farming">
        <Checkbox aria-label="Game box" farming checked={isOn} onCheck={toggle} />
      </Named>
      {[0, 1].map(index => (
        <Named key={index} name="radio">
          <Radio aria-label={`Radio ${index}`} checked={index === choice} onCheck={() => setChoice(index)} />
        </Named>
      ))}
      <Named name="disabled">
        <Radio aria-label="Disabled radio" checked disabled />
      </Named>
    </Section>
  );
}

function Avatars() {
  const dispatch = useAppDispatch();
  const [isBlocked, setBlocked] = useState(true);
  // Puts user 7 on the blacklist or empties the list. Only the second avatar carries that userId,
  // and it is also the one to press.
  const block = () => {
    dispatch(userReducerSetParam({key: 'user_blacklist', value: isBlocked ? [] : [7]}));
    setBlocked(!isBlocked);
  };
  // The third avatar gets no props at all, to show what is drawn when nothing is known of a user.
  // The last one adds the picture of a favourite coin to the face.
  return (
    <Section title="Avatars">
      <UserAvatar userPic={face} size={24} />
      <UserAvatar userPic={face} size={48} userId={7} onPress={block} nickname="Block" />
      <UserAvatar />
      <UserAvatar userPic={`${face}#no_photo`} />
      <UserAvatar userPic={face} favoriteCoinImage={coin} coinName="BTC" nickname="Ann" />
    </Section>
  );
}

/**
 * The order matters little, as the three sections share nothing but the store.
 */
export const Controls = () => (
  <>
    <Headers />
    <Choices />
    <Avatars />
  </>
);
