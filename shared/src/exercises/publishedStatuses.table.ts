/** The states of publication that an exercise can have, with their marks. */
export const PUBLISHED_STATUSES = [
  {
    publishedStatusCode: 'PUBLISHED',
    publishedStatusName: 'Published',
    emoji: '✅',
    backgroundColor: '#E8F5E9',
    color: '#1E4620',
  },
  {
    publishedStatusCode: 'FAVORITES',
    publishedStatusName: 'Favorites',
    emoji: '⭐️',
    backgroundColor: '#E8F5E9',
    color: '#1B5E20',
  },
  {
    publishedStatusCode: 'REVIEWED',
    publishedStatusName: 'Reviewed',
    emoji: '👍',
    backgroundColor: '#E8F5E9',
    color: '#2E7D32',
  },
  {
    publishedStatusCode: 'DRAFT',
    publishedStatusName: 'Draft',
    emoji: '✏️',
    backgroundColor: '#f0f0f0',
    color: '#424242',
  },
  {
    publishedStatusCode: 'UNREVIEWED',
    publishedStatusName: 'Unreviewed',
    emoji: '🆕',
    backgroundColor: '#f0f0f0',
    color: '#424242',
  },
  {
    publishedStatusCode: 'PENDING',
    publishedStatusName: 'Pending',
    emoji: '🤔',
    backgroundColor: '#FFF3E0',
    color: '#663C00',
  },
  {
    publishedStatusCode: 'RECYCLING',
    publishedStatusName: 'Recycling',
    emoji: '♻️',
    backgroundColor: '#FEECEB',
    color: '#7A0916',
  },
  {
    publishedStatusCode: 'TRASH',
    publishedStatusName: 'Trash',
    emoji: '🗑️',
    backgroundColor: '#FEECEB',
    color: '#8E0A16',
  },
] as const;

/** Of the public catalogue. */
export const PUBLISHED = 'PUBLISHED';
