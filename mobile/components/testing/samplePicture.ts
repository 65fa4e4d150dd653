/** A landscape under a sky of this colour, as an address. */
export const samplePicture = (sky: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="300"><rect width="480" height="300" fill="${sky}"/><circle cx="240" cy="330" r="190" fill="#5f8f86"/><circle cx="360" cy="80" r="34" fill="#f4e3b5"/></svg>`,
  )}`;
