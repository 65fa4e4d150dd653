import { requireAccount, toUserInfo } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';

/** Whether others may see what a person's watch and other apps recorded. */
export const sharesImports = (context: ServerContext, userId: string): boolean =>
  toUserInfo(context, requireAccount(context, userId)).userPrivateMeta?.shareHealthActivities === true;
