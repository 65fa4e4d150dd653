import type {
  ImportedDay,
  ImportedEntry,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { listMeasured } from './listWeights.ts';

const RIDE = /^(?:bike|stationary bike|cycling|(?:long\s+|easy\s+)?ride)$/i;
const BIKE = /^(?:bike|stationary bike)$/i;
const OUTSIDE =
  /(?<!\p{L})(?:outside|outdoors?|hills?|climbs?|club|rides?|road|fuera|aire\s+libre|carretera|monta[ñn]a|puertos?|grupeta|salidas?|rutas?)(?!\p{L})/iu;
const INSIDE =
  /(?<!\p{L})(?:turbo|trainer|(?<!(?:easy|light|gentle)\s)spinning|spin\s+(?:bike|class)|gym|indoors?|exercise\s+bike|stationary|rodillo|est[aá]tica|gimnasio)(?!\p{L})/iu;
/** On the back, nobody does it for minutes. */
const BICYCLE = /^bicycle$/i;
/** Seconds */
const LEAST_RIDE = 180;
/** Seconds: nobody sits that long on the bike of a gym. */
const LONG_RIDE = 3600;

const secondsOf = (entry: ImportedEntry): number =>
  listMeasured(entry, 'DURATION').reduce(
    (sum, { measurementValue }) => sum + (Number(measurementValue) || 0),
    0,
  );

const isInside = ({ writtenAs }: ImportedEntry) => INSIDE.test(writtenAs ?? '');
const isOutside = (entry: ImportedEntry) =>
  !isInside(entry) && (OUTSIDE.test(entry.writtenAs ?? '') || secondsOf(entry) >= LONG_RIDE);
const isRide = ({ exerciseName }: ImportedEntry) => RIDE.test(exerciseName ?? '');

/**
 * "Bike" is the gym's, unless it goes up hills or is ridden for hours. Who does so on Sunday rides outside on a day with
 * nothing else, too.
 */
export const createRideNamer =
  (all: readonly ImportedEntry[]) =>
  (entry: ImportedEntry, { workoutData }: ImportedDay): string => {
    const written = entry.exerciseName ?? '';
    const name = BICYCLE.test(written) && secondsOf(entry) >= LEAST_RIDE ? 'Stationary Bike' : written;
    if (!BIKE.test(name) || isInside(entry)) return name;
    const isOnlyRide = workoutData?.every(isRide) && all.some((one) => isRide(one) && isOutside(one));
    return isOutside(entry) || isOnlyRide ? 'Cycling' : name;
  };
