/*
 * Receives messages from hostMessages, keeps the latest as state and draws it above the other
 * content. An arrival replaces what is shown, is announced and, with autoHide set, starts a timer
 * for its removal. What hostMessages returns serves as the cleanup of the effect.
 */
import {useEffect, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import Animated, {FadeInUp, FadeOutUp} from 'react-native-reanimated';
import {FaultGuard} from '#/components/FaultGuard';
import {announce, timeToRead} from '#/platform/device/screenReader';
import {hostMessages, type Message} from '#/platform/exchange/messages';
import {FlashMessage} from './FlashMessage';

/** Shows one message strip at a time, the latest; a tap puts it away. */
export function FlashMessages() {
  const [shown, setShown] = useState<Message | null>(null);
  useEffect(
    () =>
      hostMessages(async message => {
        setShown(message);
        announce(message.message);
        // Without autoHide the strip stays until a tap or the next message.
        if (!message.autoHide) return;
        const duration = await timeToRead(message.duration);
        // By then a later one may stand there.
        setTimeout(() => setShown(now => (now === message ? null : now)), duration);
      }),
    [],
  );

  if (!shown) return null;
  // The text is also the key: another text mounts a new strip with its own entrance, while the
  // same text again keeps the strip that stands there.
  const {animated, position, message} = shown;
  return (
    <Animated.View
      key={message}
      role="alert"
      entering={animated ? FadeInUp : undefined}
      exiting={animated ? FadeOutUp : undefined}
      style={[styles.strip, position]}
    >
      <Pressable accessible={false} tabIndex={-1} onPress={() => setShown(null)}>
        <FaultGuard>
          <FlashMessage message={shown} />
        </FaultGuard>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({strip: {position: 'absolute', zIndex: 1000}});
