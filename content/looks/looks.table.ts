interface LookPicture {
  id: string;
  /** One of the made-up sessions in mobile/features/share-cards/testing/sampleCards. */
  card: string;
  /** Of content/media/stories. */
  photos?: readonly string[];
}

/** What each look shows while nobody has chosen it yet. */
export const LOOKS: readonly LookPicture[] = [
  { id: 'arcade-cabinet', card: 'workout', photos: ['squat'] },
  { id: 'boarding-pass', card: 'run', photos: ['morning-run'] },
  { id: 'broadsheet', card: 'run' },
  { id: 'holo-card', card: 'workout', photos: ['deadlift'] },
  { id: 'tour-poster', card: 'run', photos: ['evening-run'] },
  { id: 'handheld-lcd', card: 'run', photos: ['walk'] },
  { id: 'vector-arcade', card: 'run' },
  { id: 'scrapbook', card: 'run', photos: ['morning-run', 'evening-run', 'walk'] },
];
