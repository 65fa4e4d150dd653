/**
 * Codes of exercises, equipment and measurements are compared in this form: trimmed, in upper case, and empty if
 * missing.
 */
export const normalizeCode = (code: string | null | undefined) => code?.trim().toUpperCase() ?? '';
