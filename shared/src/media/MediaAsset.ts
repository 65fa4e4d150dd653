/** An uploaded picture, video or other file, as the server describes it. */
export interface MediaAsset {
  mediaAssetId?: string;
  mediaType?: string | null;
  fileUrl?: string | null;
  filePath?: string | null;
  fileName?: string | null;
  /** The MIME type, such as "image/webp". */
  fileFormat?: string | null;
  description?: string | null;
  width?: number | null;
  height?: number | null;
  /** A blurred preview of some thirty bytes, drawn while the picture loads. */
  thumbHash?: string | null;
  imageVariants?: ImageVariant[] | null;
}

export interface ImageVariant {
  fileUrl?: string | null;
  width?: number | null;
  height?: number | null;
}
