/*
 * Shows selectable rows, arrow rows, an empty notice and a search bar that work on one component's
 * state. Typed text goes to the search bar and to the rows as their search string; submitting it
 * copies it to a second state, which words the notice's header.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {SearchBar} from '#/components/input/SearchBar';
import {NoNotifs} from '#/components/loaders/NoNotifs';
import {ArrowBlock} from '#/components/rows/ArrowBlock';
import {SelectRow} from '#/components/rows/SelectRow';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {Section} from './Section';

const sources = ['cointimes.example', 'blockpost.example', 'the-very-long-name-of-a-small-paper.example'];

export function Rows() {
  const {getStyle} = useApp();
  const [picked, setPicked] = useState<string[]>([sources[1]]);
  const [search, setSearch] = useState('');
  // The text last submitted, while search follows the typing. With 'abc' typed and nothing
  // submitted the bar shows fetching; onSearch makes both equal and ends it. Two characters or
  // fewer never start it.
  const [asked, setAsked] = useState('');
  // Builds a new array, as React skips a state update that gets the same reference. A name picked
  // again goes to the end.
  const toggle = (name: string) =>
    setPicked(picked.includes(name) ? picked.filter(other => other !== name) : [...picked, name]);
  return (
    <>
      <Section title="Rows">
        <View style={getStyle(styles.list)}>
          {sources.map(name => (
            <SelectRow
              key={name}
              text={name}
              imageUri="none"
              isPicked={picked.includes(name)}
              searchString={search}
              onPress={() => toggle(name)}
            />
          ))}
          <ArrowBlock text="Change password" style={getStyle(styles.apart)} />
          <ArrowBlock text="Sign out" icon="logout" iconSize={18} iconStyle={{}} />
        </View>
      </Section>
      <Section title="Nothing yet">
        <NoNotifs withHeader headerText={asked ? `Asked for ${asked}` : undefined} />
      </Section>
      <View style={getStyle(styles.screen)}>
        <SearchBar
          tooltip="Search by news source"
          value={search}
          onInput={({data}) => setSearch(data)}
          onSearch={() => setAsked(search)}
          searchFetching={search !== asked && search.length > 2}
        />
      </View>
    </>
  );
}

const styles = styleTable({
  list: {width: '100%'},
  apart: {marginVertical: 12},
  screen: {height: 160, marginHorizontal: -16},
});
