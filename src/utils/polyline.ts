interface Point {
  latitude: number;
  longitude: number;
}

/** The points of a line in the encoded-polyline format. */
export function decodePolyline(encoded: string): Point[] {
  const values: number[] = [];
  let bits = 0;
  let shift = 0;
  for (const character of encoded) {
    const chunk = character.charCodeAt(0) - 63;
    bits |= (chunk & 31) << shift;
    shift += 5;
    if (chunk >= 32) continue;
    // Each value is the distance from the same coordinate of the point before.
    values.push((values.at(-2) ?? 0) + (bits & 1 ? ~(bits >> 1) : bits >> 1));
    bits = 0;
    shift = 0;
  }
  return Array.from({ length: Math.floor(values.length / 2) }, (_, index) => ({
    latitude: values[2 * index]! / 1e5,
    longitude: values[2 * index + 1]! / 1e5,
  }));
}

type Legs = readonly { steps: readonly { polyline: { points: string } }[] }[];

/** One line along a whole route. */
export function decodeLegsPolyline(legs: Legs | null | undefined): Point[] {
  return (legs ?? []).flatMap(({ steps }) => steps.flatMap(({ polyline }) => decodePolyline(polyline.points)));
}
