export { contractPreview, downloadContract, saveContract, shareContract, showContract, viewContract } from './papers/papers'
