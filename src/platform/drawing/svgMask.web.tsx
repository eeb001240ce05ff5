import type {SvgMaskProps} from './svgMask';

export function SvgMask({svg, children}: SvgMaskProps) {
  const mask = `url("data:image/svg+xml,${encodeURIComponent(svg)}") no-repeat`;
  return <div style={{position: 'absolute', inset: 0, overflow: 'hidden', mask}}>{children}</div>;
}
