/** Where a photo of people is cropped: their heads are in its upper half. For `contentPosition`. */
export const PEOPLE_FIRST = { left: '50%', top: '25%' } as const;
