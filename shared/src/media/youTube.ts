const LINK =
  /^https?:\/\/(?:(?:www\.|m\.|music\.)?youtube(?:-nocookie)?\.com\/(?:watch\?(?:[^#]*&)?v=|(?:embed|shorts|live|v)\/)|youtu\.be\/)([\w-]{11})(?![\w-])/i;

/** The id of the video that a link leads to, or null for other links. */
export const extractYouTubeId = (address: string): string | null => LINK.exec(address)?.[1] ?? null;

const PICTURES = { default: 'hqdefault', mq: 'mqdefault' } as const;

/** The still picture that the video service keeps of a video. */
export const youTubeThumbnailUrl = (videoId: string, quality: keyof typeof PICTURES = 'default') =>
  `https://i.ytimg.com/vi/${videoId}/${PICTURES[quality]}.jpg`;
