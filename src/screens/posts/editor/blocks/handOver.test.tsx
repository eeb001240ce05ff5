/*
 * Draws two editors that are open from the start and checks that each gives actions.typed a
 * function while it mounts, without a key press. Comparing with a list of one value also shows
 * that it did so just once.
 */
import type {ReactElement} from 'react';
import {draw} from '#/components/forTests';
import type {EditorActions} from './blockEditor';
import {PostEditorHashtags} from './PostEditorHashtags';
import {PostEditorList} from './PostEditorList';

jest.mock('#/platform/drawing/textField', () => ({
  ...jest.requireActual<object>('#/platform/drawing/textField'),
  setCaret() {},
}));

const typed = jest.fn<void, Parameters<EditorActions['typed']>>();
const open = {isOpen: true, actions: {typed} as Partial<EditorActions> as EditorActions};
const tags = [{id: 1, value: 'calm'}];

test.each<[string, ReactElement, object]>([
  [
    'list',
    <PostEditorList {...open} block={{type: 'marked_list', uid: 'a', value: null}} />,
    {type: 'marked_list', value: ['']},
  ],
  [
    'row of hashtags',
    <PostEditorHashtags {...open} block={{type: 'hashtags', uid: 'a', value: tags}} />,
    {value: tags},
  ],
])('a %s hands over its value also when nobody has changed it', (_, editor, value) => {
  // Both rows share this mock, so the calls of the row before must go first.
  typed.mockClear();
  draw(editor);
  expect(typed.mock.calls.map(([change]) => change())).toEqual([value]);
});
