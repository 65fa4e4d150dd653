/** Foods that the icon set lacks, on a square of 32. */
export const OWN_DRAWINGS: Record<string, string> = {
  'fried-egg':
    '<path d="M16 3c6 0 7 4 10 6s4 6 2 10-1 8-7 9-7-1-11-1-7-3-7-8 1-6 3-9 4-7 10-7z" fill="#fff" stroke="#e9dfd0"/><circle cx="16" cy="15" r="6" fill="#f9b52c"/><circle cx="14" cy="13" r="2" fill="#ffd97a"/>',
  'half-egg':
    '<ellipse cx="16" cy="16" rx="10" ry="13" fill="#fff"/><ellipse cx="16" cy="16" rx="10" ry="13" fill="none" stroke="#eadfce"/><circle cx="16" cy="18.5" r="5.6" fill="#f6a823"/><circle cx="14.3" cy="16.8" r="1.8" fill="#ffcf6b"/>',
  salmon:
    '<path d="M3 13c5-7 19-9 25-4 3 3 1 10-4 13s-16 4-20 0c-2-2-3-6-1-9z" fill="#f58a5f"/><path d="M8 11c3 3 3 8 1 12M14 8c3 4 3 10 1 15M20 7c3 4 3 10 1 15" stroke="#ffc3a3" stroke-width="1.6" fill="none"/>',
  tempeh:
    '<rect x="3" y="6" width="18" height="10" rx="2.5" fill="#a9713c" transform="rotate(-8 12 11)"/><rect x="9" y="15" width="19" height="11" rx="2.5" fill="#bd8449" transform="rotate(6 18 20)"/><ellipse cx="7" cy="11" rx="1.7" ry="1.2" fill="#f0d7a2"/><ellipse cx="12" cy="9" rx="1.7" ry="1.2" fill="#f0d7a2"/><ellipse cx="17" cy="10" rx="1.7" ry="1.2" fill="#f0d7a2"/><ellipse cx="11" cy="13" rx="1.7" ry="1.2" fill="#f0d7a2"/><ellipse cx="14" cy="19" rx="1.7" ry="1.2" fill="#f0d7a2"/><ellipse cx="19" cy="18" rx="1.7" ry="1.2" fill="#f0d7a2"/><ellipse cx="24" cy="20" rx="1.7" ry="1.2" fill="#f0d7a2"/><ellipse cx="16" cy="23" rx="1.7" ry="1.2" fill="#f0d7a2"/><ellipse cx="21" cy="24" rx="1.7" ry="1.2" fill="#f0d7a2"/>',
  tofu: '<rect x="4" y="9" width="12" height="12" rx="2" fill="#f3e2b8"/><rect x="15" y="5" width="12" height="12" rx="2" fill="#fbf0d0"/><rect x="14" y="16" width="12" height="12" rx="2" fill="#ecd49c"/>',
  'chicken-slices':
    '<path d="M4 20c-1-7 5-13 10-12s4 12-1 15-8 2-9-3z" fill="#e8b06a"/><path d="M12 21c-1-7 5-13 10-12s4 12-1 15-8 2-9-3z" fill="#f3cd93"/><path d="M20 20c0-6 4-10 8-9s3 9-1 12-7 1-7-3z" fill="#e8b06a"/>',
  'rice-mound':
    '<path d="M3 21C3 12 9 7 16 7s13 5 13 14c0 4-26 4-26 0z" fill="#fff"/><path d="M9 15l2-1M14 11l2 1M20 14l2 1M12 19l2 1M18 19l2-1M24 19l1 1" stroke="#ddd3bf" stroke-width="1.3" stroke-linecap="round"/>',
  noodles:
    '<path d="M4 12c6-5 18-5 24 0M3 16c7-5 19-5 26 0M4 20c6-5 18-5 24 0M6 24c5-4 15-4 20 0" stroke="#f2c35b" stroke-width="3" fill="none" stroke-linecap="round"/><path d="M5 12c6-4 17-4 22 0M5 20c6-4 17-4 22 0" stroke="#ffe09a" stroke-width="1" fill="none" stroke-linecap="round"/>',
  chickpeas:
    '<circle cx="10" cy="12" r="5" fill="#e6c27a"/><circle cx="20" cy="9" r="5" fill="#f0d394"/><circle cx="23" cy="19" r="5" fill="#e6c27a"/><circle cx="13" cy="22" r="5" fill="#f0d394"/><path d="M9 10l2 1M19 7l2 1M22 17l2 1M12 20l2 1" stroke="#b98f45" stroke-linecap="round"/>',
  berries:
    '<circle cx="11" cy="12" r="6" fill="#4a63b8"/><circle cx="21" cy="11" r="5.5" fill="#c8365a"/><circle cx="18" cy="21" r="6" fill="#5b76d1"/><circle cx="9" cy="22" r="4" fill="#d94f72"/><path d="M10 10l2 1M20 9l2 1M17 19l2 1" stroke="#fff" opacity=".6" stroke-linecap="round"/>',
  seeds:
    '<ellipse cx="9" cy="10" rx="3" ry="1.8" fill="#7f9a56" transform="rotate(20 9 10)"/><ellipse cx="20" cy="8" rx="3" ry="1.8" fill="#93ad68" transform="rotate(-30 20 8)"/><ellipse cx="24" cy="18" rx="3" ry="1.8" fill="#7f9a56" transform="rotate(50 24 18)"/><ellipse cx="14" cy="18" rx="3" ry="1.8" fill="#93ad68"/><ellipse cx="9" cy="24" rx="3" ry="1.8" fill="#7f9a56" transform="rotate(-40 9 24)"/><ellipse cx="19" cy="26" rx="3" ry="1.8" fill="#93ad68" transform="rotate(15 19 26)"/>',
  steak:
    '<path d="M4 17C3 8 12 4 19 5s11 7 9 14-8 9-13 8-10-3-11-10z" fill="#6d3b26"/><path d="M6 16c0-7 7-10 13-9s8 6 7 11-7 7-11 6-9-3-9-8z" fill="#8c4f33"/><path d="M10 12l6-3M9 17l13-7M13 21l12-6" stroke="#5b2f1e" stroke-width="1.8" stroke-linecap="round"/>',
  patty:
    '<ellipse cx="16" cy="17" rx="13" ry="11" fill="#7b4a2d"/><ellipse cx="16" cy="15" rx="13" ry="11" fill="#96603c"/><path d="M7 12l8-5M9 18l14-8M14 21l11-6" stroke="#6d4027" stroke-width="1.8" stroke-linecap="round"/>',
  toast:
    '<path d="M6 6c4-3 16-3 20 0 3 2 3 6 0 8v11c0 2-1 3-3 3H9c-2 0-3-1-3-3V14c-3-2-3-6 0-8z" fill="#b97a3d"/><path d="M8 8c4-2 12-2 16 0 2 1 2 4 0 5v11c0 1-1 2-2 2H10c-1 0-2-1-2-2V13c-2-1-2-4 0-5z" fill="#f2cf95"/>',
};
