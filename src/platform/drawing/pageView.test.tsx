/*
 * Drives `PageView` through a mocked web view that draws nothing. The mock keeps the latest props,
 * whose handlers the tests call as the native side would, and collects the scripts injected
 * through its ref.
 */
import {act, render} from '@testing-library/react-native';
import type {WebViewProps} from 'react-native-webview';
import {PageView, type PageViewProps} from './pageView';

/**
 * Jest lifts `jest.mock` above the imports, and its factory may use outer variables like this one
 * only if their names begin with `mock`.
 */
const mockView = {props: {} as Record<string, any>, scripts: [] as string[]};
jest.mock('react-native-webview', () => ({
  WebView({ref, ...props}: WebViewProps & {ref: {current: unknown}}) {
    mockView.props = props;
    ref.current = {injectJavaScript: (script: string) => mockView.scripts.push(script)};
    return null;
  },
}));

const text = {html: '<p>Text'};
const site = {address: 'https://a.test/'};
/**
 * The quote shows whether an address is escaped when it is written into a script.
 */
const elsewhere = 'https://b.test/"x';

/**
 * Visits are refused unless a test passes its own `onVisit`, which wins because `props` are spread
 * last.
 */
function open(props: Partial<PageViewProps>) {
  const asked = {onVisit: jest.fn(() => false), onError: jest.fn()};
  render(<PageView page={text} {...asked} {...props} />);
  return asked;
}

// The first web address makes the text inert; the second arrives when it already is, and so counts
// as an error. `about:blank` is no web address and changes nothing.
test('a text that has left all the same comes back without its scripts', () => {
  const {onError} = open({});
  const leave = (url: string) => act(() => mockView.props.onLoadStart({nativeEvent: {url}}));
  leave('about:blank');
  expect(mockView.props.source.html).not.toContain('Content-Security-Policy');
  leave(elsewhere);
  expect(mockView.props.source.html).toContain('Content-Security-Policy');
  expect(onError).not.toHaveBeenCalled();
  leave(elsewhere);
  expect(onError).toHaveBeenCalled();
});

test.each([
  ['a tap that may lead on does', true, [`location.href = "https://b.test/\\"x"; true;`]],
  ['another is only told', false, []],
])('on a site %s', (_, mayLoad, scripts) => {
  // Both rows share the mock, so what the first has injected must not reach the second.
  mockView.scripts = [];
  open({page: site, onVisit: () => mayLoad});
  mockView.props.onMessage({nativeEvent: {data: JSON.stringify({event: 'link', data: elsewhere})}});
  expect(mockView.scripts).toEqual(scripts);
});

// Android tells neither the frame nor the kind.
test.each([
  ['a link in a text', text, {isTopFrame: true, navigationType: 'click'}, true],
  ['a form in a text', text, {isTopFrame: true, navigationType: 'formsubmit'}, false],
  ['a form on a site', site, {isTopFrame: true, navigationType: 'formsubmit'}, true],
  ['a script, or anything on Android', text, {}, false],
])('%s asks before it leads on', (_, page, request, isTapped) => {
  const {onVisit} = open({page});
  // This false is the answer of `onVisit`; a request with `isTopFrame` false would get true
  // without asking it.
  expect(mockView.props.onShouldStartLoadWithRequest({url: elsewhere, ...request})).toBe(false);
  expect(onVisit).toHaveBeenCalledWith({url: elsewhere, isTapped});
});
