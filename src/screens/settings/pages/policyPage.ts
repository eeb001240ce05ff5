/** How the analytics name the pages. */
export const reportedPages: Partial<Record<string, string>> = {
  about: 'About',
  disclaimer: 'Disclaimer',
  'privacy-policy': 'Privacy Policy',
  'personal-data': 'PD Processing Policy',
  'public-offer': 'User Agreement',
};

type Look = {isDark: boolean; isRTL: boolean; fontScale: number; background: string; link: string};

const TEXT_SIZE = 14;

/** A page of the server as a document in the app's look, which goes before the page's own styles. */
export function policyDocument(page: string, {isDark, isRTL, fontScale, background, link}: Look) {
  const themed = isDark ? page.replace('class="#theme#"', 'class="dark"') : page;
  // Rounded, so that the size is no endless fraction.
  const fontSize = Math.round(TEXT_SIZE * fontScale * 10) / 10;
  return `<html><head>
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<style>
a {word-break: break-all; color: ${link}}
html body {
  box-sizing: border-box; margin: 0; padding: 20px; max-width: 100%; overflow-x: hidden;
  font-size: ${fontSize}px; font-family: '-apple-system', 'HelveticaNeue', sans-serif;
  background: ${background};${isRTL ? ' text-align: right;' : ''}
}
</style></head><body>${themed}</body></html>`;
}
