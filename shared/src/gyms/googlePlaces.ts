import { isRecord } from '../utils/isRecord.ts';
import { toRecord } from '../utils/toRecord.ts';

/** A place that a search found. */
export interface GooglePlaceSuggestion {
  placeId: string;
  /** The whole line: "Iron Yard, Lake Street, Springfield". */
  description: string;
  mainText: string;
  secondaryText: string;
}

export interface PlaceAddress {
  address?: string;
  city?: string;
  /** In its short form, such as "NY". */
  state?: string;
  country?: string;
  postalCode?: string;
}

export interface GooglePlaceDetails extends PlaceAddress {
  placeId: string;
  name?: string;
  formattedAddress?: string;
  latitude?: number;
  longitude?: number;
  phoneNumber?: string;
  websiteUrl?: string;
  /** The service's name of the first photo. Its address would hold the key of the maps, so it is never stored. */
  photoName?: string;
  types?: readonly string[];
  summary?: string;
}

const listOf = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
const textIn = (value: unknown, name = 'text') => textOf(toRecord(value)[name]);
const joinFilled = (parts: readonly (string | null | undefined)[]) => parts.filter(Boolean).join(', ');

/** Reads the service's answer to a search. */
export const mapAutocompleteResponse = (answer: unknown): GooglePlaceSuggestion[] =>
  listOf(toRecord(answer).suggestions).flatMap(({ placePrediction }) => {
    const { placeId, text, structuredFormat } = toRecord(placePrediction);
    if (typeof placeId !== 'string' || placeId === '') return [];
    const { mainText: main, secondaryText: secondary } = toRecord(structuredFormat);
    const mainText = textIn(main) || textIn(text);
    const secondaryText = textIn(secondary);
    const description = textIn(text) || joinFilled([mainText, secondaryText]);
    return [{ placeId, description, mainText, secondaryText }];
  });

/** The parts of an address that the service lists one by one. */
export function parseAddressComponents(components: unknown): PlaceAddress {
  const found = (type: string, form: 'longText' | 'shortText' = 'longText') =>
    textOf(listOf(components).findLast(({ types }) => Array.isArray(types) && types.includes(type))?.[form]);
  const parts = {
    address: [found('street_number'), found('route')].filter(Boolean).join(' ').trim(),
    city: found('locality'),
    state: found('administrative_area_level_1', 'shortText'),
    country: found('country'),
    postalCode: found('postal_code'),
  };
  return Object.fromEntries(Object.entries(parts).filter(([, text]) => text !== ''));
}

/** Reads the service's answer about one place. */
export function readPlaceDetails(placeId: string, answer: unknown): GooglePlaceDetails {
  const place = toRecord(answer);
  const { latitude, longitude } = toRecord(place.location);
  const texts = {
    name: textIn(place.displayName),
    formattedAddress: textOf(place.formattedAddress),
    phoneNumber: textOf(place.nationalPhoneNumber),
    websiteUrl: textOf(place.websiteUri),
    photoName: textOf(listOf(place.photos)[0]?.name),
    summary: textIn(place.editorialSummary),
  };
  return {
    placeId,
    ...Object.fromEntries(Object.entries(texts).filter(([, text]) => text !== '')),
    ...parseAddressComponents(place.addressComponents),
    ...(typeof latitude === 'number' && typeof longitude === 'number' && { latitude, longitude }),
    ...(Array.isArray(place.types) && { types: place.types.filter((type) => typeof type === 'string') }),
  };
}

interface AddressLine {
  address?: string | null;
  city?: string | null;
  state?: string | null;
}

/** The address of a gym on one line, or null when none is known. */
export const formatGymAddress = ({ address, city, state }: AddressLine): string | null =>
  joinFilled([address, city, state]) || null;

export const formatGooglePlaceAddress = (place: GooglePlaceDetails): string | null =>
  place.formattedAddress || formatGymAddress(place);
