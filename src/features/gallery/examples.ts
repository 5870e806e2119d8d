import type { Component } from 'vue'

const files = import.meta.glob<{ default: Component }>('./*.example.vue')

/** Every `Name.example.vue` in this folder: a screen of its own that shows one control with sample data. */
export const examples = Object.fromEntries(Object.entries(files).map(([path, load]) => [path.slice(2, -'.example.vue'.length), load]))
