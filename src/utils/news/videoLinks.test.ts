/*
 * Pins down which texts count as a video link, which address a player gets for each, and that a
 * link stays inside its attribute in the generated page. The functions are called directly with
 * plain texts.
 */
import {generateIframe, isYTLink, playerLink} from './videoLinks';

test.each([
  ['https://youtu.be/abc-123_x', true],
  ['https://www.youtube.com/watch?v=abc123&t=42s', true],
  ['http://m.youtube.com/live/abc123?feature=share', true],
  ['//www.youtube-nocookie.com/embed/abc123', true],
  ['youtube.com/v/abc123', true],
  ['https://example.com/embed/abc123', false],
  ['https://youtube.com.example.com/embed/abc123', false],
  ['https://youtubexcom/embed/abc123', false],
  ['https://youtu.be/abc 123', false],
  ['https://youtu.be/', false],
  ['https://youtube.com', false],
  ['javascript:alert(1)//youtu.be/abc', false],
  [undefined, false],
])('%p leads to a video: %p', (link, isVideo) => expect(isYTLink(link)).toBe(isVideo));

test('a link cannot leave its place in the page', () => {
  // generateIframe does not check the link, so escaping alone stops the quotes from ending the src
  // attribute and adding an onload handler.
  const page = generateIframe({url: 'https://youtu.be/a"onload="alert(1)', width: 320, height: 180});
  expect(page).toContain(
    '<iframe src="https://youtu.be/a&quot;onload=&quot;alert(1)" width="320" height="180"',
  );
});

// Watch, short and live links shrink to their id, so t, feature and si are dropped. An embed link
// keeps its host and query; just its scheme becomes https.
test.each([
  ['https://www.youtube.com/watch?v=abc-123&t=42s', 'https://www.youtube.com/embed/abc-123'],
  ['m.youtube.com/watch?feature=share&v=abc123', 'https://www.youtube.com/embed/abc123'],
  ['https://youtu.be/abc_123?si=x/y', 'https://www.youtube.com/embed/abc_123'],
  ['http://youtube.com/live/abc123/', 'https://www.youtube.com/embed/abc123'],
  [
    '//www.youtube-nocookie.com/embed/abc123?start=5',
    'https://www.youtube-nocookie.com/embed/abc123?start=5',
  ],
  ['http://youtube.com/embed/abc123', 'https://youtube.com/embed/abc123'],
  ['https://example.com/embed/abc123', null],
  [undefined, null],
])('%p plays at %p', (link, player) => expect(playerLink(link)).toBe(player));
