import { MAX_PRIVACY_ZONES, PRIVACY_ZONE_RADII } from '@corvanta/shared/src/routes/PrivacyZone';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import { newId } from '../answerOnce.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readOptionalText, readRecord } from '../input.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { openZoneRows, zonesSchema } from './zoneRows.ts';

const LONGEST_NAME = 60;

/** Whoever hands out somebody's way asks `openZoneRows` what has to stay out of it. */
export const privacyZones: ServerModule = {
  schema: zonesSchema,

  routes: (api, context) => {
    const rows = openZoneRows(context);

    serve(api, 'getPrivacyZones', (request) => answer(rows.list(authenticate(request).userId)));

    serve(api, 'createPrivacyZone', (request) => {
      const { userId } = authenticate(request);
      const zone = { privacyZoneId: newId(request), ...readZone(request.body) };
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
