import { createReadStream } from 'node:fs';
import { join } from 'node:path';
import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { ownValue } from '@corvanta/shared/src/utils/ownValue';
import type { FastifyInstance } from 'fastify';
import { MEDIA_FOLDER } from '../api/content/content.ts';
import { readOptionalText, readRecord } from '../api/input.ts';
import { GYM_PLACES } from './gymPlaces.table.ts';

const places = Object.entries(GYM_PLACES);

/** Stands in for the service that knows places and their photos. */
export function servePlaces(server: FastifyInstance) {
  server.register(async (service) => {
    service.addHook('onRequest', async (request, reply) => {
      const { key } = request.query as { key?: string };
      if (!request.headers['x-goog-api-key'] && !key) await reply.code(403).send({ error: { code: 403 } });
    });
    service.post('/v1/places::autocomplete', (request) => {
      const words = normalizeName(readOptionalText(readRecord(request.body), 'input') ?? '').split(' ');
      const found = places.filter(([, place]) => {
        const text = normalizeName(typeof place === 'string' ? place : `${place.name} ${place.city}`);
        return words.every((word) => text.includes(word));
      });
      return {
        suggestions: found.map(([placeId, place]) => ({ placePrediction: toSuggestion(placeId, place) })),
      };
    });
    service.get<{ Params: { id: string } }>('/v1/places/:id', (request, reply) => {
      const { id } = request.params;
      const place = ownValue(GYM_PLACES, id);
      if (!place || typeof place === 'string') return reply.code(404).send({ error: { code: 404 } });
      return reply.send(toDetails(id, place));
    });
    service.get('/v1/places/:id/photos/front/media', (_request, reply) =>
      reply.type('image/webp').send(createReadStream(join(MEDIA_FOLDER, 'covers/engine-room.webp'))),
    );
  });
}

type Place = (typeof GYM_PLACES)[string];
type KnownPlace = Exclude<Place, string>;

const text = (words: string) => ({ text: words });

const toSuggestion = (placeId: string, place: Place) =>
  typeof place === 'string'
    ? { placeId, text: text(place) }
    : {
        placeId,
        text: text(`${place.name}, ${place.city}`),
        structuredFormat: { mainText: text(place.name), secondaryText: text(place.city) },
      };

const toDetails = (
  id: string,
  { name, street, number, city, state, latitude, longitude, hasPhoto }: KnownPlace,
) => ({
  id,
  displayName: text(name),
  formattedAddress: `${street} ${number}, ${city}`,
  addressComponents: [
    ['street_number', number],
    ['route', street],
    ['locality', city],
    ['administrative_area_level_1', state],
  ].map(([type, word]) => ({ types: [type], longText: word, shortText: word })),
  location: { latitude, longitude },
  types: ['gym'],
  photos: hasPhoto ? [{ name: `places/${id}/photos/front` }] : [],
});
