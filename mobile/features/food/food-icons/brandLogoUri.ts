import { API_BASE_URL } from '#/lib/client/apiAddress';

/** Where a brand's sign is found; nothing without a name. Not every brand has one. */
export function brandLogoUri(brand: string, theme: 'light' | 'dark' = 'light'): string | undefined {
  const name = brand.trim();
  return name
    ? `${API_BASE_URL}/brands/logo?brand=${encodeURIComponent(name)}&type=icon&theme=${theme}`
    : undefined;
}
