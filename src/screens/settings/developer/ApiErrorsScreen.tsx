/*
 * Shows the errors kept in the store, with a button that switches the rows between a full and a
 * simple view. The choice is local state, so it starts as full each time the screen is mounted.
 */
import {useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {RecordBox} from './RecordBox';

/** For developers: the failed answers of this run, newest first. */
export function ApiErrorsScreen({navigation}: ScreenProps<'ApiErrorsScreen'>) {
  const {getColor} = useApp();
  const errors = useAppSelector(({error}) => error.errors);
  const [isSimple, setSimple] = useState(false);
  // The list reverses a copy, since the array belongs to the store. Keys count from the oldest: of
  // three errors the newest, at index 0, has key 3, and a fourth gets key 4 while the others keep
  // theirs, so existing rows aren't mixed up.
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('white')}}>
      <Header noDarkMode onBack={navigation.goBack} />
      <View style={{padding: 16, gap: 12}}>
        <QVText style={styles.title}>Упрощенный вид</QVText>
        <Button text={isSimple ? 'Выключить' : 'Включить'} onPress={() => setSimple(!isSimple)} />
      </View>
      <FlatList
        data={[...errors].reverse()}
        keyExtractor={(_, index) => String(errors.length - index)}
        renderItem={({item}) => <RecordBox {...item} isSimple={isSimple} />}
        contentContainerStyle={{padding: 16, paddingTop: 0}}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  title: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: '#000'},
});
