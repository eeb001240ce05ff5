/*
 * Moves cards by the actions that a screen reader would call. The list keeps its order in state,
 * Movable hands each card its actions through context, and a fired action runs through useMover
 * back into that state, so the texts are drawn in the new order.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {Pressable, Text} from 'react-native';
import {draw} from '../forTests';
import {Movable, useMoves} from './Movable';
import {useMover} from './useMover';

const Card = ({name}: {name: string}) => (
  <Pressable {...useMoves()}>
    <Text>{name}</Text>
  </Pressable>
);

function Cards() {
  const [items, setItems] = useState(['One', 'Two', 'Three']);
  const move = useMover({items, keyOf: name => name, onMove: setItems});
  return items.map((name, index) => (
    <Movable key={name} itemKey={name} index={index} isLast={index === items.length - 1} onMove={move}>
      <Card name={name} />
    </Movable>
  ));
}

test('a screen reader moves a card up and down, as far as there are others', () => {
  draw(<Cards />);
  const order = () => screen.getAllByText(/./).map(({props}) => props.children);
  // Two parents up from the text stands what carries the actions; another layer inside Card would
  // shift that.
  const actionsOf = (name: string) =>
    screen.getByText(name).parent!.parent!.props.accessibilityActions?.map(({label}: any) => label);
  const act = (name: string, actionName: string) =>
    fireEvent(screen.getByText(name), 'accessibilityAction', {nativeEvent: {actionName}});

  expect(['One', 'Two', 'Three'].map(actionsOf)).toEqual([
    ['Move down'],
    ['Move up', 'Move down'],
    ['Move up'],
  ]);
  // Three stands at place 2, so a step of -1 swaps it with Two at place 1.
  act('Three', 'up');
  expect(order()).toEqual(['One', 'Three', 'Two']);
  act('One', 'down');
  expect(order()).toEqual(['Three', 'One', 'Two']);
});
