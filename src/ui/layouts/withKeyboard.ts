import type { ComponentType } from 'react';

/**
 * Marks a screen with fields. There is nothing to add: the scroll view around them (`KeyboardScroll`) keeps the one that
 * is typed into above the keyboard, and a second one would count the keyboard twice. No screen is marked yet.
 */
export const withKeyboard = <Props extends object>(Screen: ComponentType<Props>): ComponentType<Props> => Screen;
