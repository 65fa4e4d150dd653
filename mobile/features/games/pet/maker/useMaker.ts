import type { RevuruWardrobe } from '@corvanta/shared/src/games/pets/catalogue';
import { decodeLook, encodeLook } from '@corvanta/shared/src/games/pets/lookCode';
import { type RevuruLook, STARTER } from '@corvanta/shared/src/games/pets/look';
import type { RevuruRecord } from '@corvanta/shared/src/games/pets/RevuruRecord';
import { planSave, type SavePlan } from '@corvanta/shared/src/games/pets/wardrobeRules';
import { useState } from 'react';
import { useLoaded } from '#/hooks/useLoaded';
import { getRevuruQueryKey, useGetRevuru } from '#/lib/api/hooks/useGetRevuru.generated';
import { useAuth } from '#/lib/session/useAuth';
import { useSWRConfig } from 'swr';
import { myRevuru } from '../myRevuru';
import { loadWardrobe } from '../wardrobe/loadWardrobe';

const loadAll = async () => {
  const [wardrobe] = await Promise.all([loadWardrobe(), myRevuru.whenRead()]);
  return { wardrobe, keptCode: myRevuru.getSnapshot().code };
};

export interface Maker {
  owner: string;
  wardrobe: RevuruWardrobe;
  /** As it was known last. */
  record: RevuruRecord | undefined;
  look: RevuruLook;
  setLook: (look: RevuruLook) => void;
  /** Something was chosen that would be lost. */
  isChanged: boolean;
  /** The pet is kept as it is here. */
  isSaved: boolean;
  /** The saved pet wears what this wardrobe doesn't know. Saving it would undress it. */
  isUndressed: boolean;
  /** Null while the server can't be reached: then looks can be tried, and not saved. */
  plan: SavePlan | null;
  /** Takes an answer of the server in place of what was known. */
  keepRecord: (record: RevuruRecord) => void;
  /** Reads prices and points anew. */
  refresh: () => void;
}

/** What is needed to dress a pet, or null while it is read. */
export function useMaker(): Maker | null {
  const owner = useAuth().authData?.userInfo.userId;
  const { data, error, mutate: refresh } = useGetRevuru({ shouldFetch: Boolean(owner) });
  const { mutate } = useSWRConfig();
  const { value: loaded } = useLoaded(loadAll);
  const [newer, setNewer] = useState<RevuruWardrobe | null>(null);
  const [changed, setLook] = useState<RevuruLook | null>(null);
  const record = data?.data;
  if (!owner || !loaded || (!record && !error)) return null;

  const { keptCode } = loaded;
  const wardrobe = newer ?? loaded.wardrobe;
  // A kept answer may be older than the pet that this device saved last.
  const savedCode = record && !error ? record.code : (keptCode ?? record?.code ?? null);
  const saved = savedCode ? decodeLook(savedCode, wardrobe) : null;
  const look = changed ?? saved ?? STARTER;
  return {
    owner,
    wardrobe,
    record,
    look,
    setLook,
    isChanged: changed !== null && encodeLook(changed) !== encodeLook(saved ?? STARTER),
    isSaved: encodeLook(look) === savedCode,
    isUndressed: Boolean(savedCode) && (!saved || encodeLook(saved) !== savedCode),
    plan: record && !error ? planSave(look, wardrobe.prices, record) : null,
    keepRecord: (next) =>
      void mutate(getRevuruQueryKey(), { status: 200, data: next }, { revalidate: false }),
    refresh: () => {
      void refresh();
      void loadWardrobe().then(setNewer, () => undefined);
    },
  };
}
