/** Something to read beside a program. */
export interface ProgramResource {
  programResourceId: string;
  title?: string | null;
  /** "ExternalLink" has an address, "Resource" a document of our own. */
  resourceType?: string | null;
  url?: string | null;
  contentDocumentId?: string | null;
  /** The document itself. */
  contentTipTapJson?: unknown;
  /** All people may read it if this is "Free". */
  access?: string | null;
  displayOrder?: number | null;
}
