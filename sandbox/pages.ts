/** The web pages that settings point to: each is a title and its paragraphs. */
const PAGES: Record<string, [title: string, ...paragraphs: string[]]> = {
  '/pages/privacy': [
    'Privacy Policy',
    'This is the sandbox of the zarvik app. What you type here stays in the memory of the computer that runs it and is gone when it stops.',
    'The app asks for your location to find addresses, for your contacts to fill in names and numbers, and for your camera to take pictures. It works without any of them.',
  ],
  '/pages/about': [
    'zarvik',
    'Deliveries, rides, food, shopping, bills and a wallet in one app for the Philippines.',
    'Tara lets, ka-zarvik!',
  ],
  '/pages/store': [
    'Get the latest zarvik app',
    'In a store build, this is where the store opens with the newest version.',
  ],
  '/pages/sign-up': ['Sign up', 'Thank you for your interest! We will text you as soon as we start in your city.'],
};

export function pageAt(path: string): string | undefined {
  const page = PAGES[path];
  if (!page) return undefined;
  const [title, ...paragraphs] = page;
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { margin: 0; font: 16px/1.6 "Fira Sans", system-ui, sans-serif; color: #363636; background: #fff }
  header { padding: 48px 24px 32px; color: #fff; background: linear-gradient(120deg, #fdba1c, #f5841f) }
  h1, p { max-width: 40rem; margin: 0 auto }
  p { padding: 24px 24px 0 }
</style>
<header><h1>${title}</h1></header>
${paragraphs.map((text) => `<p>${text}</p>`).join('\n')}
</html>`;
}
