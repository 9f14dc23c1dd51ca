interface Breakdown {
  city?: string | null;
  province?: string | null;
  region?: string | null;
}

/** "City, Province, Region", without the parts that are missing. */
export function localityLine({ city, province, region }: Breakdown): string {
  return `${city ? `${city}, ` : ''}${province ? `${province}, ` : ''}${region ?? ''}`.trim();
}
