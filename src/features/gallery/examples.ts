import type { Component } from 'vue'

const files = import.meta.glob<{ default: Component }>('./**/*.example.vue')

/** Every `Name.example.vue` in this folder or below: a screen of its own that shows one control with sample data. */
export const examples = Object.fromEntries(
  Object.entries(files).map(([path, load]) => [path.slice(path.lastIndexOf('/') + 1, -'.example.vue'.length), load]),
)
