import { textPage } from '../page.ts';
import type { Routes } from '../service.ts';

/** The web pages to which the settings link, by their paths. */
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

export const pages: Routes = Object.fromEntries(
  Object.entries(PAGES).map(([path, content]) => [`GET ${path}`, () => textPage(...content)]),
);
