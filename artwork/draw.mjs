// Draws the pictures of the app and its sandbox. `node draw.mjs TEXT` draws only those whose path contains the text.
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { toGif, toPng } from './paint/render.mjs';
import { app } from './pictures/app.mjs';
import { bills } from './pictures/bills.mjs';
import { cash } from './pictures/cash.mjs';
import { claims } from './pictures/claims.mjs';
import { delivery } from './pictures/delivery.mjs';
import { food } from './pictures/food.mjs';
import { load } from './pictures/load.mjs';
import { mall } from './pictures/mall.mjs';
import { restaurants } from './pictures/restaurants.mjs';
import { rides } from './pictures/ride.mjs';
import { sandbox } from './pictures/sandbox.mjs';
import { transfers } from './pictures/transfers.mjs';
import { verification } from './pictures/verification.mjs';
import { wallet } from './pictures/wallet.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const pathFilter = process.argv[2] ?? '';
const pictures = Object.entries({
  ...app,
  ...bills,
  ...claims,
  ...delivery,
  ...food,
  ...load,
  ...mall,
  ...restaurants,
  ...rides,
  ...sandbox,
  ...transfers,
  ...cash,
  ...verification,
  ...wallet,
}).filter(([file]) => file.includes(pathFilter));

for (const [file, picture] of pictures) {
  const png = await (picture.frames ? toGif(picture) : toPng(picture));
  await mkdir(dirname(join(root, file)), { recursive: true });
  await writeFile(join(root, file), png);
  console.log(
    `${file}\t${Math.round(picture.width)}x${Math.round(picture.height)}\t${Math.ceil(png.length / 1024)} KB`,
  );
}
