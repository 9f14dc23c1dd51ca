import { createContext, useContext } from 'react';
import { LIGHT_THEME } from './light';

export const ThemeContext = createContext(LIGHT_THEME);

export const useTheme = () => useContext(ThemeContext);
