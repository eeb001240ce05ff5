/** Beyond it a sector would look like the whole circle. */
const WIDEST = 355;

/** A drawing that fills a part of a circle: from the top on, clockwise. */
export function sector(degrees: number) {
  const angle = Math.min(degrees, WIDEST);
  const turn = ((angle - 90) * Math.PI) / 180;
  const [x, y] = [1 + Math.cos(turn), 1 + Math.sin(turn)].map(at => at.toFixed(4));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="100%" height="100%" viewBox="0 0 2 2"><path d="M1 1L1 0A1 1 0 ${angle > 180 ? 1 : 0} 1 ${x} ${y}Z"/></svg>`;
}
