/** Codes of exercises, equipment and measurements are compared in this form: trimmed, in upper case, empty for none. */
export const normalizeCode = (code: string | null | undefined) => code?.trim().toUpperCase() ?? '';
