import type { GymLocation } from '@corvanta/shared/src/people/squads/GymLocation';
import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import { newId } from '../sync/answerOnce.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { idOfTry } from '../utils/idOfTry.ts';
import { readOptionalText, readRecord, readText } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { Refusal } from '../api/refusal.ts';
import { answerPage, readPage } from '../api/paging.ts';
import { serve } from '../api/route.ts';
import { GYM_EQUIPMENT } from './gymEquipment.table.ts';
import { openGyms } from './openGyms.ts';
import { openSquads } from '../people/squads/squadRows.ts';

const TEXTS = [
  'address',
  'city',
  'state',
  'country',
  'postalCode',
  'googlePlaceId',
  'phoneNumber',
  'websiteUrl',
] as const;
const MOST_LETTERS = 300;

/** The gyms where people train: one for each place on the map, whoever named it first. */
export const gymLocations: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS gym_locations (
      gym_location_id TEXT PRIMARY KEY,
      google_place_id TEXT UNIQUE,
      searched TEXT NOT NULL,
      location TEXT NOT NULL,
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE TABLE IF NOT EXISTS gym_location_squads (
      gym_location_id TEXT PRIMARY KEY REFERENCES gym_locations ON DELETE CASCADE,
      squad_id TEXT NOT NULL REFERENCES squads ON DELETE CASCADE
    ) STRICT;`,

  routes: (api, context) => {
    const { database, now } = context;
    const assets = openMediaAssets(context);
    const insert = database.prepare(
      `INSERT INTO gym_locations VALUES (?, ?, ?, ?, ?) ON CONFLICT (gym_location_id) DO UPDATE
       SET google_place_id = excluded.google_place_id, searched = excluded.searched, location = excluded.location`,
    );
    const find = database.prepare(
      'SELECT 1 FROM gym_locations WHERE google_place_id = ? AND gym_location_id <> ?',
    );
    const MATCHES = 'FROM gym_locations WHERE instr(searched, ?) > 0';
    const findById = database.prepare(
      'SELECT location, created_at FROM gym_locations WHERE gym_location_id = ?',
    );
    const findSquad = database.prepare('SELECT squad_id FROM gym_location_squads WHERE gym_location_id = ?');
    const insertSquad = database.prepare('INSERT INTO gym_location_squads VALUES (?, ?)');
    const squads = openSquads(context);
    const gyms = openGyms(context);
    const count = database.prepare(`SELECT count(*) AS total ${MATCHES}`);
    const select = database.prepare(`SELECT location ${MATCHES} ORDER BY searched LIMIT ? OFFSET ?`);

    serve(api, 'getGymLocations', (request) => {
      const words = normalizeName(readOptionalText(readRecord(request.query), 'search') ?? '');
      const page = readPage(request.query);
      const found = select
        .all(words, page.size, page.offset)
        .map(({ location }) => JSON.parse(String(location)) as GymLocation);
      return answerPage(withAddresses(found, request), Number(count.get(words)?.total), page);
    });

    serve(api, 'createGymLocation', (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const photoId = readOptionalText(body, 'bannerPhotoUrl')?.split('/').at(-1);
      const read = {
        ...readGym(body),
        // Everybody reads it, so it is an upload: the address of a map's photo holds somebody's key.
        ...(photoId && { bannerPhoto: assets.readOwn(userId, photoId).asset }),
      };
      const triedId = newId(request);
      const known = findById.get(triedId);
      const isSame = known?.location === JSON.stringify({ gymLocationId: triedId, ...read });
      const gymLocationId = idOfTry(triedId, known && { isSame, madeAt: Number(known.created_at) }, now());
      const location = { gymLocationId, ...read };
      const { googlePlaceId, locationName, address, city } = location;
      if (googlePlaceId && find.get(googlePlaceId, gymLocationId)) {
        throw new Refusal(409, 'This gym is known already.', 'known_gym');
      }
      const searched = normalizeName([locationName, address, city].filter(Boolean).join(' '));
      insert.run(gymLocationId, googlePlaceId ?? null, searched, JSON.stringify(location), now());
      return answer(withAddresses(location, request));
    });

    const requireLocation = (request: FastifyRequest) => {
      const { gymLocationId } = request.params as { gymLocationId: string };
      const row = findById.get(gymLocationId);
      if (!row) throw new Refusal(404, 'This gym is not there.', 'unknown_gym');
      return { gymLocationId, gymLocation: JSON.parse(String(row.location)) as GymLocation };
    };
    serve(api, 'getGymLocation', (request) =>
      answer(withAddresses(requireLocation(request).gymLocation, request)),
    );

    serve(api, 'getGymLocationEquipment', (request) => {
      const { gymLocationId } = request.params as { gymLocationId: string };
      const name = gyms.find(gymLocationId)?.slug ?? gymLocationId;
      return answer([...(GYM_EQUIPMENT[name] ?? [])]);
    });

    /** Everybody who trains there is in one squad, which the first of them makes. */
    serve(api, 'joinGymLocation', (request) => {
      const { userId } = authenticate(request);
      const { gymLocationId, gymLocation } = requireLocation(request);
      const squad = inTransaction(context, () => {
        const known = findSquad.get(gymLocationId);
        const found = known && squads.find(String(known.squad_id));
        if (found) {
          squads.join(found, userId);
          return found;
        }
        const name = gymLocation.locationName ?? '';
        const details = { name, description: '', gymLocationId, gymLocation, hasNoAdmins: true } as const;
        const made = squads.create(userId, false, details);
        insertSquad.run(gymLocationId, made.squadId);
        return made;
      });
      return answer(withAddresses(squads.toRecord(userId, squad), request));
    });
  },
};

function readGym(body: Record<string, unknown>) {
  const texts = Object.fromEntries(
    TEXTS.flatMap((name) => {
      const text = readOptionalText(body, name);
      return text ? [[name, text.slice(0, MOST_LETTERS)]] : [];
    }),
  ) as Partial<Record<(typeof TEXTS)[number], string>>;
  const { latitude, longitude } = body;
  const isPlaced = typeof latitude === 'number' && typeof longitude === 'number';
  return {
    locationName: readText(body, 'locationName').trim().slice(0, MOST_LETTERS),
    ...texts,
    ...(isPlaced && { latitude, longitude }),
  };
}
