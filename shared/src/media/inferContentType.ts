const TYPE_BY_ENDING: Readonly<Record<string, string>> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  webp: 'image/webp',
  gif: 'image/gif',
  svg: 'image/svg+xml',
  pdf: 'application/pdf',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
};

/** The type of a file by its name, or by its address where it has none. Unknown ones are taken for photos. */
export const inferContentTypeFromUri = (uri: string, fileName?: string | null) =>
  TYPE_BY_ENDING[/\.(\w+)$/.exec((fileName || uri).toLowerCase())?.[1] ?? ''] ?? 'image/jpeg';
