/** A worker has none of what the app put in for older web views. */
import '@/runtime/older/language'
import 'pdfjs-dist/legacy/build/pdf.worker.min.mjs'
