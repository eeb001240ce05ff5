import type {SvgMaskProps} from './svgMask';

export function SvgMask({svg, children}: SvgMaskProps) {
  const mask = `url("data:image/svg+xml,${encodeURIComponent(svg)}") no-repeat`;
  // Laid out like a view, so that its children can fill it.
  const layout = {display: 'flex', flexDirection: 'column'} as const;
  return <div style={{position: 'absolute', inset: 0, overflow: 'hidden', mask, ...layout}}>{children}</div>;
}
