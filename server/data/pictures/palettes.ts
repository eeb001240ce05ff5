/** Colours that go together: from the top of the sky to its edge, a light, and two for things in front. */
export type Palette = {sky: [string, string, string]; light: string; near: string; far: string};

/**
 * Order matters twice. Pickers choose by place, so adding, removing or moving a palette recolours
 * existing pictures. Within sky the drawings use fixed places: the shirt of an avatar takes the
 * middle colour, a planet the last. In each palette near is the darkest colour, which keeps
 * foreground hills and the eyes of portraits clear against the rest.
 */
export const palettes: Palette[] = [
  {sky: ['#1B2A6B', '#7A4FB5', '#F7A072'], light: '#FFD9A0', near: '#16193F', far: '#45327F'},
  {sky: ['#06283D', '#1363A3', '#47B5FF'], light: '#E6F6FF', near: '#04192B', far: '#0E4A78'},
  {sky: ['#0B3B3C', '#14807C', '#9BE8C8'], light: '#F4FFD8', near: '#062425', far: '#0E5C5B'},
  {sky: ['#3A0F3F', '#A82C66', '#FF9B71'], light: '#FFE3B8', near: '#240A2C', far: '#6E1F55'},
  {sky: ['#FBE3C0', '#F7B98B', '#E77F67'], light: '#FFF8EA', near: '#5B2A3C', far: '#B95B5B'},
  {sky: ['#DDF1F7', '#A5D6E8', '#6FB1D0'], light: '#FFFFFF', near: '#1D4E6B', far: '#4688A8'},
  {sky: ['#101426', '#27346B', '#5D6FD1'], light: '#CFE0FF', near: '#090C1A', far: '#1C2756'},
  {sky: ['#F3E9FF', '#CDB4F4', '#8E7BE0'], light: '#FFFFFF', near: '#372A6E', far: '#6D5BB8'},
  {sky: ['#12332B', '#3F8F5B', '#F2D06B'], light: '#FFF3C4', near: '#0A211C', far: '#226146'},
  {sky: ['#2B1B17', '#9A4A2F', '#F2A65A'], light: '#FFE1B3', near: '#1A0F0D', far: '#5E2D20'},
];
