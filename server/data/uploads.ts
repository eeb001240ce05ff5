import type {World} from '../world';

/** The pictures that users have sent, by the name of their file. */
export const uploads = () => new Map<string, {type: string; data: Buffer}>();

/** Keeps a picture that came as a data address and names it by its own address; other texts stay as they are. */
export function keepPicture(world: World, picture: string) {
  const [, type, data] = /^data:(image\/[\w+.-]+);base64,(.*)$/s.exec(picture) ?? [];
  if (!data) return picture;
  const kept = world.data(uploads);
  const name = String(kept.size + 1);
  kept.set(name, {type, data: Buffer.from(data, 'base64')});
  return `/uploads/${name}`;
}
