/** What every sample of a workspace is drawn with. */
export interface ProofProps {
  accent: string;
  /** For what stands on the accent. */
  onAccent: string;
  /** The colour of its figures. */
  ink: string;
  /** On low screens it is shorter. */
  compact: boolean;
  reduceMotion: boolean;
}
