/** Begins the commands that need packages, so that they work on a fresh clone. */
import { installPackages } from './prepare.mjs'

installPackages()
