export interface Voice {
  identifier: string;
  name: string;
  /** A BCP 47 tag, such as "en-GB". */
  language: string;
  /** "Enhanced" for the better ones. */
  quality: string;
}

export interface SpokenOptions {
  language?: string;
  /** The identifier of one of the phone's voices. */
  voice?: string;
}
