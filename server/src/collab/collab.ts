import type { ServerModule } from '../context.ts';
import { sessionCodesSchema } from './sessionCodes.ts';
import { sharedDocumentsSchema } from './sharedDocuments.ts';

/** People who train together. The documents that they share are served beside this: `serveCollab`. */
export const collab: ServerModule = { schema: `${sharedDocumentsSchema}${sessionCodesSchema}` };
