export interface FilteredPictureProps {
  uri: string;
  /** It is drawn once for each, so far aside. All have the same part in what is seen. */
  copies: readonly { dx: number; dy: number }[];
  /** Functions of colours, as CSS writes them. */
  filter: string;
  onLoad: (size: { width: number; height: number }) => void;
  onError: (error: string) => void;
}
