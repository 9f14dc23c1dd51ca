interface Breakdown {
  city?: string | null;
  province?: string | null;
  region?: string | null;
}

/** "City, Province, Region", without the parts that are missing. Without a region, it ends with a comma. */
export function localityLine({ city, province, region }: Breakdown): string {
  return `${city ? `${city}, ` : ''}${province ? `${province}, ` : ''}${region ?? ''}`.trim();
}
