import { changedFields } from '../../utils/mergeFields.ts';

/** What a squad's form holds. */
export interface SquadFormValue {
  name: string;
  description: string;
  bannerId?: string | null;
  iconId?: string | null;
  isPrivate: boolean;
}

export const createSquadPayload = ({ bannerId, iconId, ...squad }: SquadFormValue) => ({
  ...squad,
  ...(bannerId != null && { bannerId }),
  ...(iconId != null && { iconId }),
});

/** Only what was changed: another admin may have saved the rest. A picture can be replaced, but not taken away. */
export function updateSquadPayload(
  opened: SquadFormValue,
  form: SquadFormValue,
  unanswered?: object,
): Partial<SquadFormValue> {
  const { name, bannerId, iconId, ...changes } = changedFields(opened, form, unanswered);
  return {
    ...changes,
    ...(name && { name }),
    ...(bannerId && { bannerId }),
    ...(iconId && { iconId }),
  };
}
