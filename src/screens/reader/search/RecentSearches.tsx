/*
 * Shows the remembered search texts as rows under a heading and hands a tapped one to the parent
 * through onChoose. It neither stores nor searches anything itself, and without texts it renders
 * nothing, the heading included.
 */
import {Pressable, ScrollView} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/**
 * Each text may occur only once, since it is also the React key of its row; withRecent builds such
 * a list. The rows keep the order given.
 */
type Props = {data: string[]; onChoose: (text: string) => void};

/** What has found something before. */
export function RecentSearches({data, onChoose}: Props) {
  // Stays above the early return, so that an empty and a filled list run the same hooks.
  const {getColor, getStyle, lang} = useApp();
  if (!data.length) return null;
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={getStyle(styles.list)}>
      <QVText role="heading" style={getStyle(styles.title)}>
        {lang('search.history')}
      </QVText>
      {data.map(text => (
        <Pressable key={text} role="button" onPress={() => onChoose(text)} style={getStyle(styles.row)}>
          <Icon name="recent" size={18} color={getColor('medium_light')} />
          <QVText numberOfLines={1} style={getStyle(styles.text)}>
            {text}
          </QVText>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = styleTable({
  // The search field floats over the lower end.
  list: {paddingHorizontal: 16, paddingTop: 16, paddingBottom: 96},
  title: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white', marginBottom: 4},
  row: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12},
  text: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});
