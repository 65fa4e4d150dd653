import {
  type GooglePlaceDetails,
  type GooglePlaceSuggestion,
  mapAutocompleteResponse,
  readPlaceDetails,
} from '@corvanta/shared/src/gyms/googlePlaces';
import { useEffect, useState } from 'react';
import { isAbortError, useLatestRequestSignal } from '#/hooks/useLatestRequestSignal';
import { askPlaces } from '#/lib/places/placesService';

const SUGGESTION_FIELDS = [
  'suggestions.placePrediction.placeId',
  'suggestions.placePrediction.text.text',
  'suggestions.placePrediction.structuredFormat.mainText.text',
  'suggestions.placePrediction.structuredFormat.secondaryText.text',
];

const DETAIL_FIELDS = [
  'id',
  'displayName.text',
  'formattedAddress',
  'addressComponents.longText',
  'addressComponents.shortText',
  'addressComponents.types',
  'location.latitude',
  'location.longitude',
  'nationalPhoneNumber',
  'websiteUri',
  'types',
  'photos.name',
  'editorialSummary.text',
];

interface Found {
  text: string;
  suggestions: readonly GooglePlaceSuggestion[];
}

const NOTHING: Found = { text: '', suggestions: [] };

/** The gyms on the map that a text may mean. Without an answer there are none. */
export function useGooglePlacesSearch(text: string) {
  const [found, setFound] = useState(NOTHING);
  const getSignal = useLatestRequestSignal();
  const getDetailsSignal = useLatestRequestSignal();

  useEffect(() => {
    const signal = getSignal();
    if (text === '') return;
    const body = { input: text, includedPrimaryTypes: ['gym'] };
    askPlaces('places:autocomplete', { fields: SUGGESTION_FIELDS, body, signal }).then(
      (answer) => {
        if (!signal.aborted) setFound({ text, suggestions: mapAutocompleteResponse(answer) });
      },
      (failure: unknown) => {
        if (!isAbortError(failure)) setFound({ text, suggestions: [] });
      },
    );
  }, [getSignal, text]);

  /** Only the newest request is answered: "superseded" says that another place was asked for since. */
  const findDetails = async (placeId: string): Promise<GooglePlaceDetails | 'superseded' | null> => {
    const signal = getDetailsSignal();
    try {
      const answer = await askPlaces(`places/${encodeURIComponent(placeId)}`, {
        fields: DETAIL_FIELDS,
        signal,
      });
      return signal.aborted ? 'superseded' : readPlaceDetails(placeId, answer);
    } catch {
      return signal.aborted ? 'superseded' : null;
    }
  };

  return {
    suggestions: text === '' ? [] : found.suggestions,
    isSearching: text !== '' && found.text !== text,
    findDetails,
    /** Lets no place that was asked for take the place of a newer choice. */
    dropDetails: () => void getDetailsSignal(),
  };
}
