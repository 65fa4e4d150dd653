import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';

const BIKE = /^(?:bike|stationary bike)$/i;
const OUTSIDE =
  /(?<!\p{L})(?:outside|outdoors?|hills?|climbs?|club|rides?|road|fuera|aire\s+libre|carretera|monta[ñn]a|puertos?|grupeta|salidas?|rutas?)(?!\p{L})/iu;
const INSIDE =
  /(?<!\p{L})(?:turbo|trainer|spin|spinning|gym|indoors?|exercise\s+bike|stationary|rodillo|est[aá]tica|gimnasio)(?!\p{L})/iu;
/** Seconds: nobody sits that long on the bike of a gym. */
const LONG_RIDE = 3600;

const secondsOf = ({ exerciseData }: ImportedEntry): number =>
  (exerciseData ?? [])
    .flatMap(({ setMeasurements }) => setMeasurements ?? [])
    .filter(({ measurementCode }) => measurementCode === 'DURATION')
    .reduce((sum, { measurementValue }) => sum + (Number(measurementValue) || 0), 0);

/** "Bike" is the gym's, unless it goes up hills or is ridden for hours. */
export function nameRide(entry: ImportedEntry): string {
  const name = entry.exerciseName ?? '';
  const said = entry.writtenAs ?? '';
  if (!BIKE.test(name) || INSIDE.test(said)) return name;
  return OUTSIDE.test(said) || secondsOf(entry) >= LONG_RIDE ? 'Cycling' : name;
}
