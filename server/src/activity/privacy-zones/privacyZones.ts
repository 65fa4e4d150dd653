import { MAX_PRIVACY_ZONES, PRIVACY_ZONE_RADII } from '@corvanta/shared/src/activity/routes/PrivacyZone';
import { authenticate } from '../../account/authenticate.ts';
import { toPrivateId } from '../../account/secret.ts';
import { answer } from '../../api/answer.ts';
import { newId } from '../../sync/answerOnce.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { digestOf } from '../../utils/digestOf.ts';
import { badInput, readOptionalText, readRecord } from '../../api/input.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { openZoneRows, zonesSchema } from '../../access/zoneRows.ts';

const LONGEST_NAME = 60;
/** Some 200 metres each: nobody finds their door on the map twice in the same way. */
const PLACES_PER_DEGREE = 500;

/** Whoever hands out somebody's way asks `openZoneRows` what has to stay out of it. */
export const privacyZones: ServerModule = {
  schema: zonesSchema,

  routes: (api, context) => {
    const rows = openZoneRows(context);

    serve(api, 'getPrivacyZones', (request) => answer(rows.list(authenticate(request).userId)));

    serve(api, 'createPrivacyZone', (request) => {
      const { userId } = authenticate(request);
      const read = readZone(request.body);
      const zone = { privacyZoneId: idOfPlace(context, userId, read, newId(request)), ...read };
      const others = rows.list(userId).filter(({ privacyZoneId }) => privacyZoneId !== zone.privacyZoneId);
      if (others.length >= MAX_PRIVACY_ZONES) {
        throw new Refusal(409, `You can have ${MAX_PRIVACY_ZONES} privacy zones.`, 'too_many_zones');
      }
      return answer(rows.save(userId, zone));
    });

    serve(api, 'deletePrivacyZone', (request) => {
      const { privacyZoneId } = request.params as { privacyZoneId: string };
      // A zone that is already gone is what the caller wants.
      rows.remove(authenticate(request).userId, privacyZoneId);
      return answer();
    });
  },
};

/**
 * The id says where the hidden circle lies around the zone. Whoever removes a zone and adds it again gets the same circle:
 * the middle of several would lead to the door.
 */
function idOfPlace(
  context: ServerContext,
  userId: string,
  { latitude, longitude, radiusMeters }: ReturnType<typeof readZone>,
  id: string,
): string {
  const place = [latitude, longitude].map((degrees) => Math.round(degrees * PLACES_PER_DEGREE));
  const mark = digestOf([toPrivateId(context, userId), ...place, radiusMeters].join());
  return `${mark.slice(0, 8)}${id.slice(8, -8)}${mark.slice(8, 16)}`;
}

function readZone(value: unknown) {
  const body = readRecord(value);
  const radiusMeters = PRIVACY_ZONE_RADII.find((radius) => radius === body.radiusMeters);
  if (radiusMeters === undefined) {
    throw badInput('radiusMeters', `must be one of ${PRIVACY_ZONE_RADII.join(', ')}`);
  }
  return {
    name: readOptionalText(body, 'name')?.slice(0, LONGEST_NAME) ?? null,
    latitude: readDegrees(body, 'latitude', 90),
    longitude: readDegrees(body, 'longitude', 180),
    radiusMeters,
  };
}

function readDegrees(body: Record<string, unknown>, name: string, most: number): number {
  const value = body[name];
  if (typeof value !== 'number' || !(Math.abs(value) <= most)) throw badInput(name, 'is no place on earth');
  return value;
}
