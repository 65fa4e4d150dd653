import type { AvatarPicture } from '#/components/kit/Avatar';
import { FACE_PICTURES } from './faces/facePictures.table';
import { type DemoPerson, PEOPLE } from './people.table';

const faces = new Map<string, AvatarPicture>(
  Object.entries(PEOPLE).map(([person, name]) => [name, FACE_PICTURES[person as DemoPerson]]),
);

/** The drawn face of somebody from the demo gyms. */
export const faceOf = (name: string) => faces.get(name);

/** For stacks of faces. */
export const withFaces = (names: readonly string[]) =>
  names.map((name) => ({ key: name, name, uri: faceOf(name) }));
