/*
 * Draws the frame with a mocked web view that keeps its props, then calls the load handler by
 * hand. Each case checks the handler's answer and whether the address went to `openLink`.
 */
import {render} from '@testing-library/react-native';
import type {WebViewProps} from 'react-native-webview';
import {openLink} from '../exchange/links';
import {VideoFrame} from './videoFrame';

jest.mock('../exchange/links', () => ({openLink: jest.fn()}));
/**
 * Jest lifts `jest.mock` above the imports, and its factory may use outer variables only when
 * their names begin with `mock`.
 */
const mockView = {props: {} as Record<string, any>};
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps) {
    mockView.props = props;
    return null;
  },
}));

// Android doesn't tell the frame.
test.each([
  ['the player loads in its frame', {isTopFrame: false}, true],
  ['a link opens outside on an iPhone', {isTopFrame: true}, false],
  ['a link opens outside on Android', {}, false],
])('%s', (_, request, staysInside) => {
  render(<VideoFrame page="<iframe>" />);
  const url = 'https://videos.test/';
  expect(mockView.props.onShouldStartLoadWithRequest({url, ...request})).toBe(staysInside);
  expect(jest.mocked(openLink).mock.calls).toEqual(staysInside ? [] : [[url]]);
  jest.mocked(openLink).mockClear();
});
