import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { pathDistanceMeters } from '@corvanta/shared/src/activity/geo/routeGeometry';
import type { FastifyInstance } from 'fastify';

const MOST_PLACES = 25;

/** Stands in for the service that finds ways between places, which knows no streets here: it goes straight. */
export function serveDirections(server: FastifyInstance) {
  server.get<{ Params: { places: string } }>('/directions/:profile/:places', (request, reply) => {
    const places = request.params.places.split(';').map((place) => {
      const [lng = Number.NaN, lat = Number.NaN] = place.split(',').map(Number);
      return { lat, lng };
    });
    const isKnown = places.every(({ lat, lng }) => Math.abs(lat) <= 90 && Math.abs(lng) <= 180);
    if (!isKnown || places.length < 2 || places.length > MOST_PLACES)
      return reply.code(422).send({ routes: [] });
    const distance = Math.round(pathDistanceMeters(places));
    return reply.send({ routes: [{ geometry: encodePolyline(places), distance }] });
  });
}
