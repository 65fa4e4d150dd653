/** A file that lies on the device. */
export interface LocalFile {
  uri: string;
  name: string;
  /** The MIME type. */
  type: string;
}
