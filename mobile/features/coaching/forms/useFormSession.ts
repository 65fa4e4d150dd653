import { useEffect, useRef, useState } from 'react';

export interface FormSession<Data> {
  id: string;
  /** New with every opening, so that the sheet begins afresh. */
  visit: number;
  data: Data;
}

export type FormSessionState<Data> = ReturnType<typeof useFormSession<Data>>;

/**
 * The one questionnaire of a list that is open. Closed with unsaved changes, it waits behind its row until somebody goes
 * on with it.
 */
export function useFormSession<Data>(describeError: (failure: unknown) => string) {
  const [session, setSession] = useState<FormSession<Data> | null>(null);
  const [open, setOpen] = useState(false);
  const [dirty, setDirty] = useState(false);
  const [openingId, setOpeningId] = useState<string | null>(null);
  const [openError, setOpenError] = useState<{ id: string; message: string } | null>(null);
  /** Only the latest opening may finish. */
  const visits = useRef(0);
  useEffect(
    () => () => {
      visits.current += 1;
      setOpeningId(null); // a hidden tab keeps its state
    },
    [],
  );

  const show = (id: string, visit: number, data: Data) => {
    setSession({ id, visit, data });
    setDirty(false);
    setOpeningId(null);
    setOpenError(null);
    setOpen(true);
  };

  const end = () => {
    visits.current += 1;
    setSession(null);
    setDirty(false);
    setOpen(false);
    setOpeningId(null);
  };

  return {
    session,
    open,
    dirty,
    openingId,
    openError,
    setDirty,
    end,
    async start(id: string, load: () => Promise<Data>): Promise<boolean> {
      const visit = (visits.current += 1);
      setOpeningId(id);
      setOpenError(null);
      try {
        const data = await load();
        if (visit !== visits.current) return false;
        show(id, visit, data);
        return true;
      } catch (failure) {
        if (visit !== visits.current) return false;
        setOpeningId(null);
        setOpenError({ id, message: describeError(failure) });
        return false;
      }
    },
    resume: () => setOpen(true),
    /** The same form as the server has it now. */
    keep: (data: Data) => setSession((current) => current && { ...current, data }),
    cancelOpening() {
      visits.current += 1;
      setOpeningId(null);
      setOpenError(null);
    },
    close: () => {
      if (dirty) setOpen(false);
      else end();
    },
  };
}
