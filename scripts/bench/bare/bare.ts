/** As little as a page of this kit can be: what the application is measured against. */
import { createApp } from 'vue'
import '@/style.css'
import Bare from './Bare.vue'

createApp(Bare).mount('#app')
